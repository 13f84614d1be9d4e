using System.Text.Json;
using Pavik.LocalService.Accounts;

namespace Pavik.LocalService.GiftCodes;

/// <summary>Knows what gift codes are worth, and which of them an account has used up.</summary>
/// <param name="folder">Has the file with the codes.</param>
internal sealed class GiftOffice(AccountDatabase accounts, string? folder)
{
    private const string FileName = "GiftCodes.json";

    private readonly GiftCode[] codes = ShippedFile.ReadList<GiftCode>(ShippedFile.Open(folder, FileName), FileName);

    /// <summary>As games know it.</summary>
    private enum Verdict
    {
        Valid = 1,
        Unknown = 2,
        Used = 3,
    }

    /// <summary>Whether the code still pays the account, and what.</summary>
    public object Verify(long uid, string typed)
    {
        if (Find(typed) is not { } code)
            return Tell(Verdict.Unknown);
        return accounts.HasUsedCode(uid, code.Id) ? Tell(Verdict.Used) : Tell(Verdict.Valid, JsonSerializer.Serialize(new { id = code.Id, extraParam = code.Rewards }));
    }

    /// <summary>The account has been paid.</summary>
    public object WriteOff(long uid, string typed)
    {
        if (Find(typed) is not { } code)
            return Tell(Verdict.Unknown);
        accounts.UseCode(uid, code.Id);
        return Tell(Verdict.Valid);
    }

    private static object Tell(Verdict verdict, string about = "") => new { code = verdict, msg = about };

    private GiftCode? Find(string typed) => Array.Find(codes, code => code.Code.Equals(typed.Trim(), StringComparison.OrdinalIgnoreCase));
}
