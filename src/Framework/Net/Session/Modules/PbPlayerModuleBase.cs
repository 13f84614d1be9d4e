using CommonGameModule.PbClientMsg;
using Google.Protobuf;

namespace CommonGameModule.User;

/// <summary>A module that gets each kind of change as a message of its own class. <see cref="PbNull"/> stands for a kind that it lacks.</summary>
/// <typeparam name="PbPlayer">The message with the whole module.</typeparam>
/// <typeparam name="PbEntity">The message with one entry of the module.</typeparam>
/// <typeparam name="PbExt">The message with the module's common data, which belongs to no single entry.</typeparam>
public abstract class PbPlayerModuleBase<PbPlayer, PbEntity, PbExt> : ModuleBase, ICommonModuleConnect
    where PbPlayer : IMessage, new()
    where PbEntity : IMessage, new()
    where PbExt : IMessage, new()
{
    public override void RegisterListeners() => UserExpand.RegisterModuleUpdate(this, ModelName);

    public override void RemoveListeners() => UserExpand.RemoveModuleUpdate(this, ModelName);

    public abstract void OnModuleData(PbPlayer module);

    public abstract void OnEntityUpdate(PbEntity entity);

    public abstract void OnEntityRemove(string key);

    public abstract void OnExtUpdate(PbExt ext);

    void ICommonModuleConnect.ModuleDataUpdate(object?[]? args)
    {
        if (args is [ByteString module, ..])
            OnModuleData(ParseMessage<PbPlayer>(module));
    }

    void ICommonModuleConnect.ModuleEnitiyUpdate(object?[]? args)
    {
        if (args is [SC_MODULE_ENTITY_UPDATE_NTF { Entity.IsEmpty: false } notice, ..])
            OnEntityUpdate(ParseMessage<PbEntity>(notice.Entity));
    }

    void ICommonModuleConnect.ModuleEntityRemove(object?[]? args)
    {
        if (args is [SC_MODULE_ENTITY_REMOVE_NTF notice, ..])
            OnEntityRemove(notice.RemoveKey);
    }

    void ICommonModuleConnect.ModuleExtUpdate(object?[]? args)
    {
        if (args is [SC_MODULE_EXT_UPDATE_NTF notice, ..])
            OnExtUpdate(ParseMessage<PbExt>(notice.Ext));
    }

    private static T ParseMessage<T>(ByteString bytes) where T : IMessage, new()
    {
        var message = new T();
        message.MergeFrom(bytes);
        return message;
    }
}
