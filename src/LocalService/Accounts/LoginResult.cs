namespace Pavik.LocalService.Accounts;

/// <summary>What a game learns about its account when it logs in.</summary>
internal sealed record LoginResult(long Uid, string Token, bool IsNewPlayer, bool IsDataUploaded, bool IsNewDevice, string Extension);
