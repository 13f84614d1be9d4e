using SkiaSharp;

namespace Pavik.Engine;

/// <summary>Reads from a typeface by how much certain pairs of glyphs move together, such as A and V.</summary>
internal sealed class KerningTable
{
    // Numbers of the OpenType format: the table "GPOS", its feature "kern", and the types of lookup tables that hold pairs of glyphs or refer to other tables.
    private const uint GposTableTag = 0x47504F53;
    private const int KernFeatureTag = 0x6B65726E;
    private const int PairLookupType = 2;
    private const int ExtensionLookupType = 9;

    // Bits of the OpenType format that tell what a pair's record holds for its first glyph: shifts in x and y come before the advance.
    private const int PlacementFlags = 3;
    private const int AdvanceFlag = 4;

    private readonly byte[] gposTable;
    private readonly List<int> pairTableOffsets = [];

    public KerningTable(SKTypeface typeface)
    {
        gposTable = typeface.TryGetTableData(GposTableTag, out var data) ? data : [];
        var features = ReadUInt16(6);
        var lookups = ReadUInt16(8);
        for (var i = 0; i < ReadUInt16(features); i++)
        {
            var record = features + 2 + i * 6;
            if ((ReadUInt16(record) << 16 | ReadUInt16(record + 2)) != KernFeatureTag)
                continue;
            var feature = features + ReadUInt16(record + 4);
            for (var j = 0; j < ReadUInt16(feature + 2); j++)
                AddPairTables(lookups + ReadUInt16(lookups + 2 + 2 * ReadUInt16(feature + 4 + 2 * j)));
        }
    }

    /// <summary>What to add to the left glyph's advance, in units of the design.</summary>
    public int FindAdvanceAdjustment(ushort left, ushort right)
    {
        foreach (var pairs in pairTableOffsets)
            if (TryFindAdvanceAdjustment(pairs, left, right, out var advance))
                return advance;
        return 0;
    }

    private void AddPairTables(int lookup)
    {
        var kind = ReadUInt16(lookup);
        for (var i = 0; i < ReadUInt16(lookup + 4); i++)
        {
            var pairs = lookup + ReadUInt16(lookup + 6 + 2 * i);
            if (kind == ExtensionLookupType && ReadUInt16(pairs + 2) == PairLookupType)
                pairs += ReadUInt16(pairs + 4) << 16 | ReadUInt16(pairs + 6);
            else if (kind != PairLookupType)
                continue;
            if (!pairTableOffsets.Contains(pairs))
                pairTableOffsets.Add(pairs);
        }
    }

    private bool TryFindAdvanceAdjustment(int pairs, ushort left, ushort right, out int advance)
    {
        advance = 0;
        var coverageIndex = FindCoverageIndex(pairs + ReadUInt16(pairs + 2), left);
        if (coverageIndex < 0)
            return false;
        var holds = ReadUInt16(pairs + 4);
        var size = 2 * (BitOperations.PopCount((uint)holds) + BitOperations.PopCount((uint)ReadUInt16(pairs + 6)));
        var values = ReadUInt16(pairs) == 1
            ? FindPairValueOffset(pairs + ReadUInt16(pairs + 10 + 2 * coverageIndex), right, size)
            : FindClassValueOffset(pairs, left, right, size);
        if (values < 0)
            return false;
        if ((holds & AdvanceFlag) != 0)
            advance = (short)ReadUInt16(values + 2 * BitOperations.PopCount((uint)holds & PlacementFlags));
        return true;
    }

    /// <summary>The glyph's number among the glyphs that a table covers, or -1 if it is not covered.</summary>
    private int FindCoverageIndex(int coverage, ushort glyph)
    {
        var count = ReadUInt16(coverage + 2);
        if (ReadUInt16(coverage) == 1)
        {
            for (var i = 0; i < count; i++)
                if (ReadUInt16(coverage + 4 + 2 * i) == glyph)
                    return i;
            return -1;
        }

        var range = FindRangeOffset(coverage + 4, count, glyph);
        return range < 0 ? -1 : ReadUInt16(range + 4) + glyph - ReadUInt16(range);
    }

    private int FindPairValueOffset(int set, ushort right, int size)
    {
        for (var i = 0; i < ReadUInt16(set); i++)
            if (ReadUInt16(set + 2 + i * (size + 2)) == right)
                return set + 4 + i * (size + 2);
        return -1;
    }

    private int FindClassValueOffset(int pairs, ushort left, ushort right, int size)
    {
        var leftClass = GetGlyphClass(pairs + ReadUInt16(pairs + 8), left);
        var rightClass = GetGlyphClass(pairs + ReadUInt16(pairs + 10), right);
        return pairs + 16 + (leftClass * ReadUInt16(pairs + 14) + rightClass) * size;
    }

    /// <summary>The class of a glyph. All glyphs of a class have the same distances to others; glyphs that are listed nowhere have the class 0.</summary>
    private int GetGlyphClass(int classes, ushort glyph)
    {
        if (ReadUInt16(classes) == 1)
        {
            var index = glyph - ReadUInt16(classes + 2);
            return index >= 0 && index < ReadUInt16(classes + 4) ? ReadUInt16(classes + 6 + 2 * index) : 0;
        }

        var range = FindRangeOffset(classes + 4, ReadUInt16(classes + 2), glyph);
        return range < 0 ? 0 : ReadUInt16(range + 4);
    }

    private int FindRangeOffset(int ranges, int count, ushort glyph)
    {
        for (var range = ranges; range < ranges + 6 * count; range += 6)
            if (glyph >= ReadUInt16(range) && glyph <= ReadUInt16(range + 2))
                return range;
        return -1;
    }

    /// <summary>Reads a number of two bytes; 0 beyond the end of a damaged table.</summary>
    private int ReadUInt16(int at) => at >= 0 && at < gposTable.Length - 1 ? gposTable[at] << 8 | gposTable[at + 1] : 0;
}
