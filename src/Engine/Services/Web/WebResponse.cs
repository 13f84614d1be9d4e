namespace Pavik.Engine;

/// <summary>The result of a request: what was received, or what went wrong.</summary>
internal sealed record WebResponse(WebFailure Failure, int StatusCode, string Error, byte[] Bytes);
