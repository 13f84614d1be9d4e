namespace Proj_pavik;

/// <summary>The pieces that the player has chosen to use up for improving another piece of equipment, and the level that this piece will reach.</summary>
public sealed class EquipmentUpgradeMaterials(EquipmentRunTimeData piece)
{
    private readonly List<EquipmentRunTimeData> materials = [];

    public EquipmentRunTimeData EquipmentToUpgrade => piece;

    /// <summary>The chosen pieces, in the order in which they were chosen.</summary>
    public IReadOnlyList<EquipmentRunTimeData> Materials => materials;

    /// <summary>The experience that all chosen pieces give together.</summary>
    public long Experience { get; private set; }

    /// <summary>
    /// The level that the window shows as the goal: the one that the chosen pieces are enough for, but at least the next one.
    /// 0 at the highest level.
    /// </summary>
    public int PreviewLevel { get; private set; } = piece.Level < piece.equipment.Level ? piece.Level + 1 : 0;

    public bool HasNextLevel => !IsMaxLevel && piece.FindLevelRow(piece.Level + 1) is not null;

    /// <summary>Whether the chosen pieces are enough for the highest level, so that further ones would be wasted.</summary>
    public bool HasEnoughForMaxLevel => IsMaxLevel || (PreviewLevel >= piece.equipment.Level && ExcessExperience >= 0);

    /// <summary>The level and the experience that the piece will have when the chosen pieces are used up.</summary>
    public (int Level, int Experience) ResultingLevelAndExperience
    {
        get
        {
            var level = piece.Level;
            var rest = piece.curExp + Experience;
            for (var next = level + 1; next <= PreviewLevel; next++)
            {
                if (piece.FindLevelRow(next) is not { } row || rest < row.Exp)
                    continue;
                level = next;
                rest -= row.Exp;
            }

            return (level, level < piece.equipment.Level ? (int)Math.Min(rest, int.MaxValue) : 0);
        }
    }

    private bool IsMaxLevel => piece.Level >= piece.equipment.Level;

    // How much experience the piece would have beyond PreviewLevel; negative if it wouldn't reach that level.
    private long ExcessExperience
    {
        get
        {
            var rest = piece.curExp + Experience;
            for (var level = piece.Level + 1; level <= PreviewLevel; level++)
                rest -= piece.FindLevelRow(level)?.Exp ?? 0;
            return rest;
        }
    }

    private static EquipmentControl EquipmentControl => EquipmentControl.I;

    public bool Contains(EquipmentRunTimeData other) => materials.Contains(other);

    public void Add(EquipmentRunTimeData other)
    {
        if (!Contains(other))
            materials.Add(other);
        Recalculate();
    }

    public void Remove(EquipmentRunTimeData other)
    {
        materials.Remove(other);
        Recalculate();
    }

    public void Clear()
    {
        materials.Clear();
        Recalculate();
    }

    /// <summary>Chooses enough pieces for one more level, the most common ones first, and deselects those that aren't needed for it.</summary>
    public void SelectForNextLevel()
    {
        if (!HasNextLevel)
            return;
        var missing = -ExcessExperience;
        if (missing <= 0)
        {
            if (PreviewLevel >= piece.equipment.Level || piece.FindLevelRow(PreviewLevel + 1) is not { } next)
                return;
            missing += next.Exp;
        }

        foreach (var other in EquipmentControl.GetSortedLstByPartAndRare(piece.equipment.part))
        {
            if (missing < 1)
                break;
            if (Contains(other))
                continue;
            materials.Add(other);
            missing -= EquipmentControl.GetEquipTotalExp(other);
        }

        for (var i = materials.Count - 1; i >= 0 && missing < 0; i--)
        {
            var worth = EquipmentControl.GetEquipTotalExp(materials[i]);
            if (worth + missing > 0)
                continue;
            materials.RemoveAt(i);
            missing += worth;
        }

        Recalculate();
    }

    private void Recalculate()
    {
        Experience = materials.Sum(static other => (long)EquipmentControl.GetEquipTotalExp(other));
        PreviewLevel = IsMaxLevel ? 0 : PredictLevel();
    }

    private int PredictLevel()
    {
        var result = piece.Level + 1;
        var rest = piece.curExp + Experience;
        for (var level = piece.Level + 1; level <= piece.equipment.Level; level++)
        {
            if (piece.FindLevelRow(level) is not { } row)
                continue;
            if (rest < row.Exp)
                break;
            rest -= row.Exp;
            result = level;
        }

        return result;
    }
}
