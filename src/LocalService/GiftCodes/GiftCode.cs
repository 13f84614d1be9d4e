namespace Pavik.LocalService.GiftCodes;

/// <summary>A word that pays each account once.</summary>
/// <param name="Rewards">"item_count", joined by "|".</param>
internal sealed record GiftCode(int Id, string Code, string Rewards);
