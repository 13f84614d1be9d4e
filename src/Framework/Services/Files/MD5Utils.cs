using System.Text;
using Digest = System.Security.Cryptography.MD5;

namespace Ferrox;

/// <summary>Calculates MD5 digests, as 32 lower-case hexadecimal digits.</summary>
public static class MD5Utils
{
    /// <summary>Returns the digest of a text. If the text is null, logs this and returns an empty string, which differs from every digest.</summary>
    public static string MD5(string? text)
    {
        if (text is not null)
            return MD5ByteFile(Encoding.UTF8.GetBytes(text));
        CLog.Error("MD5计算发生异常[] [There is no text.]");
        return "";
    }

    public static string MD5File(string path, out long length)
    {
        using var file = File.OpenRead(path);
        length = file.Length;
        return Convert.ToHexStringLower(Digest.HashData(file));
    }

    public static string MD5ByteFile(byte[] bytes) => Utility.Verifier.GetMD5(bytes);
}
