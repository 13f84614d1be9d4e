using System.Text.Json;
using Pavik.LocalService.Accounts;

namespace Pavik.LocalService.GiftCodes;

/// <summary>Checks gift codes: which rewards they have, and whether an account has already used them.</summary>
/// <param name="folder">The folder with the file of gift codes.</param>
internal sealed class GiftCodeService(AccountDatabase accounts, string? folder)
{
    private const string FileName = "GiftCodes.json";

    private readonly GiftCode[] codes = ShippedFileReader.ReadEntries<GiftCode>(ShippedFileReader.ReadFile(folder, FileName), FileName);

    /// <summary>The result codes, which games know as well.</summary>
    private enum GiftCodeResult
    {
        Valid = 1,
        Unknown = 2,
        Used = 3,
    }

    /// <summary>Checks whether the account can still use the code, and which rewards it gives.</summary>
    public object VerifyCode(long uid, string typed)
    {
        if (FindGiftCode(typed) is not { } code)
            return CreateAnswer(GiftCodeResult.Unknown);
        if (accounts.HasUsedCode(uid, code.Id))
            return CreateAnswer(GiftCodeResult.Used);
        return CreateAnswer(GiftCodeResult.Valid, JsonSerializer.Serialize(new { id = code.Id, extraParam = code.Rewards }));
    }

    /// <summary>Marks the code as used, after the account has got its rewards.</summary>
    public object MarkCodeAsUsed(long uid, string typed)
    {
        if (FindGiftCode(typed) is not { } code)
            return CreateAnswer(GiftCodeResult.Unknown);
        accounts.SaveUsedCode(uid, code.Id);
        return CreateAnswer(GiftCodeResult.Valid);
    }

    private static object CreateAnswer(GiftCodeResult result, string about = "") => new { code = result, msg = about };

    private GiftCode? FindGiftCode(string typed) => Array.Find(codes, code => code.Code.Equals(typed.Trim(), StringComparison.OrdinalIgnoreCase));
}
