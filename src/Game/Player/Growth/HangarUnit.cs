namespace Proj_pavik;

/// <summary>A ship or wingman as its page shows and grows it, whether the player has it or not. It keeps nothing: each answer is the present one.</summary>
public abstract class HangarUnit
{
    protected const int FirstLevel = 1;

    public abstract STRItemType Kind { get; }

    public abstract int Id { get; }

    /// <summary>What most windows want to know of it: a ship's row at its star, or a wingman's.</summary>
    public abstract object Row { get; }

    /// <summary>The row that it has whatever its star: of <see cref="ShipShowData"/>, or of <see cref="Wingman"/>.</summary>
    public abstract object Look { get; }

    /// <summary>A text's key.</summary>
    public abstract string Name { get; }

    public abstract int Rare { get; }

    public abstract int RareColor { get; }

    public abstract string Picture { get; }

    /// <summary>Whether the tables have what it begins with. If not, they say so in the log, and it cannot be shown.</summary>
    public abstract bool IsComplete { get; }

    public abstract bool IsOwned { get; }

    /// <summary>1 also for one that the player does not have.</summary>
    public abstract int Star { get; }

    public abstract bool IsStarMax { get; }

    public abstract int Level { get; }

    public abstract int LevelCap { get; }

    /// <summary>The highest level once the cap has risen the next time.</summary>
    public abstract int NextLevelCap { get; }

    /// <summary>There is no level left, and nothing that would open more.</summary>
    public abstract bool IsGrown { get; }

    /// <summary>What the player must do before the next level; empty while one is open.</summary>
    public abstract string LevelBarrier { get; }

    /// <summary>Of the unit alone.</summary>
    public abstract int Power { get; }

    public abstract EquipmentProperties[] Effects { get; }

    /// <summary>The level that wakes each of the effects.</summary>
    public abstract int[] EffectLevels { get; }

    /// <summary>How many effects it has.</summary>
    public int EffectCount => IsOwned ? LevelEffects.Count(EffectLevels, Level) : 0;

    /// <summary>How many levels a video still gives today.</summary>
    public abstract int VideosLeft { get; }

    /// <summary>Prices are items and counts, in turn; empty where there is nothing to pay for.</summary>
    public abstract int[] UnlockPrice { get; }

    public abstract int[] LevelPrice { get; }

    public abstract int[] StarPrice { get; }

    /// <summary>Empty for one that is not sold for items.</summary>
    public abstract int[] PurchasePrice { get; }

    public abstract ItemWay PurchaseWay { get; }

    /// <summary>Whether an activity brings it.</summary>
    public virtual bool HasActivity => false;

    /// <summary>Four at most, each with what the next level adds to it.</summary>
    public abstract List<(EquipmentEnum Kind, int Value, int Gain)> GetAttributes();

    /// <returns>Whether the level has risen; if not, the player is shown what is missing.</returns>
    public abstract bool TryUpLevel();

    /// <returns>Whether there was a level to give.</returns>
    public abstract bool UpLevelByVideo();

    public abstract bool TryUnlock();

    /// <summary>It has been paid for.</summary>
    public abstract void TakePurchased();

    /// <summary>Leads to the activity that brings it.</summary>
    public virtual void OpenActivity() { }

    /// <summary>Flies it for a while.</summary>
    public abstract void Try();
}
