namespace Pavik.Engine;

/// <summary>How a request ended.</summary>
internal sealed record WebAnswer(WebFailure Failure, int Code, string Error, byte[] Bytes);
