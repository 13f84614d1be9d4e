namespace Ferrox.Net;

/// <summary>A received packet, taken apart.</summary>
public readonly record struct DecodeResult(int Cmd, int Seq, int Error, object? Body, string Ext, bool bcflag);
