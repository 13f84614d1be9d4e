namespace Pavik.LocalService.Accounts;

/// <summary>The facts about an account that a game gets when it logs in.</summary>
internal sealed record LoginResult(long Uid, string Token, bool IsNewPlayer, bool IsDataUploaded, bool IsNewDevice, string UserExtension);
