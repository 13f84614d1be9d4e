using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace CommonGameModule.User;

/// <summary>Stands for a part that a module does not have; any use of this class is logged.</summary>
public sealed class PbNull : IMessage
{
    public MessageDescriptor Descriptor
    {
        get
        {
            CLog.Error("PbNull:Descriptor");
            return null!;
        }
    }

    public void MergeFrom(CodedInputStream input) => CLog.Error("PbNull:MergeFrom");

    public void WriteTo(CodedOutputStream output) => CLog.Error("PbNull:WriteTo");

    public int CalculateSize()
    {
        CLog.Error("PbNull:CalculateSize");
        return 0;
    }
}
