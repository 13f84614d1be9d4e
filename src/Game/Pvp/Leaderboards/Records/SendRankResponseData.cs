namespace Proj_pavik;

/// <summary>A score has arrived.</summary>
public sealed class SendRankResponseData;
