namespace Pavik.LocalService;

/// <summary>The bytes that answer one request, in the pieces in which they are sent.</summary>
public sealed record Answer(params byte[][] Pieces)
{
    /// <summary>Whether the connection breaks off after the last piece.</summary>
    public bool BreaksOff { get; init; }
}

/// <summary>Turns an answer into what is sent in its place, as late as it likes.</summary>
/// <param name="request">The path of an HTTP request, or the number of a message in the socket.</param>
/// <returns>Null to stay silent.</returns>
public delegate ValueTask<Answer?> AnswerChange(string request, Answer answer);
