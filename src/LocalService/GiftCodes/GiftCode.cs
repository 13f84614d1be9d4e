namespace Pavik.LocalService.GiftCodes;

/// <summary>A gift code. Each account can get its rewards once.</summary>
/// <param name="Rewards">The rewards, each as "item_count", joined by "|".</param>
internal sealed record GiftCode(int Id, string Code, string Rewards);
