namespace Proj_pavik;

/// <summary>The answer to a <see cref="SendRankRequestData"/>: the score has arrived.</summary>
public sealed class SendRankResponseData;
