using Ferrox.Login;
using Proj_pavik;

namespace Pavik.Players;

/// <summary>Somebody as whom windows are looked at and tested. His record is loaded before each of them, at his time, so that none shows what another has left. Nothing is saved.</summary>
public sealed class KnownPlayer
{
    // As much as a bag holds, nearly. All levels together cost twice as much gold.
    private const int Plenty = 900_000_000;
    private const int Purses = 3;

    /// <summary>Has just begun.</summary>
    public static readonly KnownPlayer New = new(nameof(New), static () => { });

    /// <summary>Has won half of the missions and spent what they brought; the rewards of the last ones wait.</summary>
    public static readonly KnownPlayer Midway = new(nameof(Midway), static () =>
    {
        var half = Career.Missions.Length / 2;
        Career.Play(Career.Missions[..half], stars: 2);
        Array.ForEach(Career.Missions[half..(half + 3)], static mission => Career.Win(mission, stars: 3));
    });

    /// <summary>Has won everything, was given all items that there are, and bought whatever can be bought.</summary>
    public static readonly KnownPlayer Owner = new(nameof(Owner), static () =>
    {
        Career.Play(Career.Missions, stars: 3);
        Career.Receive(STRItemDictionary.GetParamList().ConvertAll(static row => new UserItemData(row.id, row.Type is STRItemType.ToName or STRItemType.StrengthenBeforeGame ? Plenty : 1)));
        Career.Spend();
        for (var purse = 1; purse < Purses; purse++)
        {
            Career.Receive([new UserItemData(Currency.Gold, Plenty)]);
            Career.Spend();
        }
    });

    private readonly string name;
    private readonly Action live;
    private string record = "";
    private DateTime time;

    private KnownPlayer(string name, Action live) => (this.name, this.live) = (name, live);

    public static IReadOnlyList<KnownPlayer> All => [New, Midway, Owner];

    /// <summary>The game must be at home.</summary>
    public void Load()
    {
        DataManagerPool.SetDisableGlobalSave(true);
        if (record.Length == 0)
            Live();
        (RiRodiDoruRadudu.Instance.OpenAccount, ILoginProcedure.accountType, ILoginProcedure.IsLoginInvalid) = (false, AccountType.None, false);
        Career.Enter(record, time);
    }

    public override string ToString() => name;

    // Only once: the record serves all later games as well.
    private void Live()
    {
        var dice = Randomness.Shared;
        Randomness.Shared = new RandomNumbers(1);
        Career.Begin();
        live();
        (record, time) = (CloudSaveManager.Instance.GetAllDataInfo(), Time.UtcNow);
        // What his life has brought must not come to meet those who look at his windows.
        PopUpManager.Instance.Clear();
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        PopUpManager.Instance.StartCheck();
        Randomness.Shared = dice;
    }
}
