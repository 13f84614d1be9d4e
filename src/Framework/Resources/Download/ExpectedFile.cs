namespace Ferrox.Download;

/// <summary>The size and digest that a downloaded file must have, from a list that is more trustworthy than the download.</summary>
/// <param name="MD5">The MD5 digest in hexadecimal digits.</param>
public sealed record ExpectedFile(long Size, string MD5);
