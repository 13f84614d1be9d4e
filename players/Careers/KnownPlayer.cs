using Ferrox.Login;
using Proj_pavik;

namespace Pavik.Players;

/// <summary>A simulated player whose record is used to show and test windows. The record and its time are loaded before each window, so that no window changes what the next one shows. Nothing is saved.</summary>
public sealed class KnownPlayer
{
    // Nearly the highest number that a bag can hold. All upgrades together cost more gold than that, so the player gets and spends this much gold three times.
    private const int Plenty = 900_000_000;
    private const int Purses = 3;

    /// <summary>A player who has just begun.</summary>
    public static readonly KnownPlayer New = new(nameof(New), static () => { });

    /// <summary>A player who has won half of the missions and spent what they brought; the rewards of the last ones wait.</summary>
    public static readonly KnownPlayer Midway = new(nameof(Midway), static () =>
    {
        var half = Career.Missions.Length / 2;
        Career.Play(Career.Missions[..half], stars: 2);
        Array.ForEach(Career.Missions[half..(half + 3)], static mission => Career.Win(mission, stars: 3));
    });

    /// <summary>A player who has won everything, was given all items that there are, and bought whatever can be bought.</summary>
    public static readonly KnownPlayer Owner = new(nameof(Owner), static () =>
    {
        Career.Play(Career.Missions, stars: 3);
        Career.Receive(STRItemDictionary.GetParamList().ConvertAll(static row => new UserItemData(
            row.id,
            row.Type is STRItemType.ToName or STRItemType.StrengthenBeforeGame ? Plenty : 1)));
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

    /// <summary>Loads this player's record into the running game, which must be at home.</summary>
    public void Load()
    {
        DataManagerPool.SetDisableGlobalSave(true);
        if (record.Length == 0)
            Live();
        RiRodiDoruRadudu.Instance.OpenAccount = false;
        ILoginProcedure.accountType = AccountType.None;
        ILoginProcedure.IsLoginInvalid = false;
        Career.Enter(record, time);
    }

    public override string ToString() => name;

    // Simulates everything that this player has done so far. This happens only once, because afterwards the record is loaded instead.
    private void Live()
    {
        var dice = Randomness.Shared;
        Randomness.Shared = new RandomNumbers(1);
        Career.Begin();
        live();
        record = CloudSaveManager.Instance.GetAllDataInfo();
        time = Time.UtcNow;
        // Closes the pop-ups and windows that the simulation has left, because they would cover the windows that are shown later.
        PopUpManager.Instance.Clear();
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        PopUpManager.Instance.StartCheck();
        Randomness.Shared = dice;
    }
}
