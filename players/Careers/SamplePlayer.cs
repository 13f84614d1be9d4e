using Ferrox.Login;
using Proj_pavik;

namespace Pavik.Players;

/// <summary>
/// A simulated player whose record is used to show and test windows. Nothing is saved:
/// the record and its time are loaded before each window, so that no window changes what the next one shows.
/// </summary>
public sealed class SamplePlayer
{
    // Nearly the highest number that a bag can hold. All upgrades together cost more gold than that, so the player gets and spends this much gold three times.
    private const int MaxItemCount = 900_000_000;
    private const int SpendingRoundCount = 3;

    /// <summary>A player who has just begun.</summary>
    public static readonly SamplePlayer Beginner = new(nameof(Beginner), static () => { });

    /// <summary>A player who has won half of the missions and spent what they brought; the rewards of the last ones wait.</summary>
    public static readonly SamplePlayer Midway = new(nameof(Midway), static () =>
    {
        var half = CareerSimulator.Missions.Length / 2;
        CareerSimulator.PlayMissionsAndBuyUpgrades(CareerSimulator.Missions[..half], stars: 2);
        Array.ForEach(CareerSimulator.Missions[half..(half + 3)], static mission => CareerSimulator.WinMission(mission, stars: 3));
    });

    /// <summary>A player who has won everything, was given all items that there are, and bought whatever can be bought.</summary>
    public static readonly SamplePlayer MaxedOut = new(nameof(MaxedOut), static () =>
    {
        CareerSimulator.PlayMissionsAndBuyUpgrades(CareerSimulator.Missions, stars: 3);
        CareerSimulator.ReceiveItems(STRItemDictionary.GetParamList().ConvertAll(static row => new UserItemData(
            row.id,
            row.Type is STRItemType.ToName or STRItemType.StrengthenBeforeGame ? MaxItemCount : 1)));
        CareerSimulator.BuyAffordableUpgrades();
        for (var purse = 1; purse < SpendingRoundCount; purse++)
        {
            CareerSimulator.ReceiveItems([new UserItemData(Currency.Gold, MaxItemCount)]);
            CareerSimulator.BuyAffordableUpgrades();
        }
    });

    private readonly string name;
    private readonly Action simulate;
    private string savedRecord = "";
    private DateTime savedTime;

    private SamplePlayer(string name, Action simulate) => (this.name, this.simulate) = (name, simulate);

    public static IReadOnlyList<SamplePlayer> All => [Beginner, Midway, MaxedOut];

    /// <summary>Loads this player's record into the running game, which must be at home.</summary>
    public void LoadAndDisableSaving()
    {
        DataManagerPool.SetDisableGlobalSave(true);
        if (savedRecord.Length == 0)
            SimulateProgress();
        RiRodiDoruRadudu.Instance.OpenAccount = false;
        ILoginProcedure.accountType = AccountType.None;
        ILoginProcedure.IsLoginInvalid = false;
        CareerSimulator.LoadPlayer(savedRecord, savedTime);
    }

    public override string ToString() => name;

    // Simulates everything that this player has done so far. This happens only once, because afterwards the record is loaded instead.
    private void SimulateProgress()
    {
        var dice = Randomness.Shared;
        Randomness.Shared = new SeededRandom(1);
        CareerSimulator.StartAsNewPlayer();
        simulate();
        savedRecord = CloudSaveManager.Instance.GetAllDataInfo();
        savedTime = Time.UtcNow;
        // Closes the pop-ups and windows that the simulation has left, because they would cover the windows that are shown later.
        PopUpManager.Instance.Clear();
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        PopUpManager.Instance.StartCheck();
        Randomness.Shared = dice;
    }
}
