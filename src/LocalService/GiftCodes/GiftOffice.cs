using System.Text.Json;
using Pavik.LocalService.Accounts;

namespace Pavik.LocalService.GiftCodes;

/// <summary>Checks gift codes: which rewards they have, and whether an account has already used them.</summary>
/// <param name="folder">The folder with the file of gift codes.</param>
internal sealed class GiftOffice(AccountDatabase accounts, string? folder)
{
    private const string FileName = "GiftCodes.json";

    private readonly GiftCode[] codes = ShippedFile.ReadList<GiftCode>(ShippedFile.Open(folder, FileName), FileName);

    /// <summary>The result codes, which games know as well.</summary>
    private enum Verdict
    {
        Valid = 1,
        Unknown = 2,
        Used = 3,
    }

    /// <summary>Checks whether the account can still use the code, and which rewards it gives.</summary>
    public object Verify(long uid, string typed)
    {
        if (Find(typed) is not { } code)
            return Tell(Verdict.Unknown);
        if (accounts.HasUsedCode(uid, code.Id))
            return Tell(Verdict.Used);
        return Tell(Verdict.Valid, JsonSerializer.Serialize(new { id = code.Id, extraParam = code.Rewards }));
    }

    /// <summary>Marks the code as used, after the account has got its rewards.</summary>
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
