namespace Proj_pavik;

/// <summary>
/// A ship or wingman in the hangar, where the player looks at it and improves it.
/// Stores no data itself, so its properties are always up to date.
/// </summary>
public abstract class HangarUnit
{
    protected const int FirstLevel = 1;

    public abstract STRItemType Kind { get; }

    public abstract int Id { get; }

    /// <summary>The table row for the ship or wingman at its present star, which most windows need.</summary>
    public abstract object TableRow { get; }

    /// <summary>The table row that doesn't depend on the star: a <see cref="ShipShowData"/> or a <see cref="Wingman"/>.</summary>
    public abstract object AppearanceRow { get; }

    /// <summary>The name of the ship or wingman, as the key of a localised text.</summary>
    public abstract string NameKey { get; }

    public abstract int Rarity { get; }

    public abstract int FrameRarity { get; }

    public abstract string SpriteName { get; }

    /// <summary>Whether the tables contain all rows that are needed to show the ship or wingman. Missing rows are logged.</summary>
    public abstract bool HasAllTableRows { get; }

    public abstract bool IsOwned { get; }

    /// <summary>The star; 1 if the player doesn't have this ship or wingman.</summary>
    public abstract int Star { get; }

    public abstract bool IsStarMax { get; }

    public abstract int Level { get; }

    public abstract int LevelCap { get; }

    /// <summary>The next value of <see cref="LevelCap"/>: for a ship after the next chapter is reached, for a wingman with the next star.</summary>
    public abstract int NextLevelCap { get; }

    /// <summary>Whether the ship or wingman has the highest level that exists.</summary>
    public abstract bool IsMaxLevel { get; }

    /// <summary>What the player must do first to unlock the next level, as a text; empty if the next level is open.</summary>
    public abstract string LevelRequirementText { get; }

    /// <summary>The power of this ship or wingman alone.</summary>
    public abstract int Power { get; }

    public abstract EquipmentProperties[] UnlockableEffects { get; }

    /// <summary>The level at which each of the effects is unlocked.</summary>
    public abstract int[] EffectUnlockLevels { get; }

    /// <summary>How many effects are unlocked.</summary>
    public int UnlockedEffectCount => IsOwned ? LevelEffects.Count(EffectUnlockLevels, Level) : 0;

    /// <summary>How many levels the player can still get today by watching videos.</summary>
    public abstract int RemainingVideoLevelUps { get; }

    /// <summary>
    /// The price for unlocking the ship or wingman.
    /// All prices here are pairs of item id and count, and empty if there is nothing to pay for.
    /// </summary>
    public abstract int[] UnlockPrice { get; }

    public abstract int[] NextLevelPrice { get; }

    public abstract int[] NextStarPrice { get; }

    /// <summary>The price for buying the ship or wingman at once, without collecting its parts; empty if it isn't sold for items.</summary>
    public abstract int[] PurchasePrice { get; }

    public abstract ItemWay PurchaseReason { get; }

    /// <summary>Whether the player can get the ship or wingman in an event.</summary>
    public virtual bool IsAvailableInActivity => false;

    /// <summary>Returns up to four attributes, each with its value and how much it gains at the next level.</summary>
    public abstract List<(EquipmentEnum Kind, int Value, int Gain)> GetAttributes();

    /// <returns>Whether the level has risen; if not, the player is shown what is missing.</returns>
    public abstract bool TryUpLevel();

    /// <returns>False if there was no further level.</returns>
    public abstract bool UpLevelByVideo();

    public abstract bool TryUnlock();

    /// <summary>Gives the player this ship or wingman, which has been paid for.</summary>
    public abstract void GivePurchased();

    /// <summary>Opens the event in which the player can get the ship or wingman.</summary>
    public virtual void OpenActivity() { }

    /// <summary>Starts a trial flight with this ship or wingman.</summary>
    public abstract void StartTrial();
}
