namespace Pavik.LocalService;

/// <summary>The answer to one request, as the pieces of bytes in which it is sent.</summary>
public sealed record Answer(params byte[][] ByteChunks)
{
    /// <summary>Whether the connection is aborted after the last piece.</summary>
    public bool AbortsConnection { get; init; }
}

/// <summary>Changes an answer before it is sent. It may also delay the answer.</summary>
/// <param name="request">The path of an HTTP request, or the number of a message in the socket.</param>
/// <returns>The answer to send; null to send none.</returns>
public delegate ValueTask<Answer?> AnswerInterceptor(string request, Answer answer);
