namespace Ferrox.Net;

/// <summary>The decoded content of a received packet.</summary>
public readonly record struct DecodeResult(int Cmd, int Seq, int Error, object? Body, string Ext, bool bcflag);
