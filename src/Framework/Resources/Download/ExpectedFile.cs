namespace Ferrox.Download;

/// <summary>What a file must be, as a list says that can be trusted more than the way the file takes.</summary>
/// <param name="MD5">In hexadecimal digits.</param>
public sealed record ExpectedFile(long Size, string MD5);
