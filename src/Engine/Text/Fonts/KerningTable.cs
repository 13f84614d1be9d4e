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
    private const int Advance = 4;

    private readonly byte[] table;
    private readonly List<int> pairTableOffsets = [];

    public KerningTable(SKTypeface typeface)
    {
        table = typeface.TryGetTableData(GposTableTag, out var data) ? data : [];
        var features = Read(6);
        var lookups = Read(8);
        for (var i = 0; i < Read(features); i++)
        {
            var record = features + 2 + i * 6;
            if ((Read(record) << 16 | Read(record + 2)) != KernFeatureTag)
                continue;
            var feature = features + Read(record + 4);
            for (var j = 0; j < Read(feature + 2); j++)
                AddPairTables(lookups + Read(lookups + 2 + 2 * Read(feature + 4 + 2 * j)));
        }
    }

    /// <summary>What to add to the left glyph's advance, in units of the design.</summary>
    public int Find(ushort left, ushort right)
    {
        foreach (var pairs in pairTableOffsets)
            if (TryFindAdvanceAdjustment(pairs, left, right, out var advance))
                return advance;
        return 0;
    }

    private void AddPairTables(int lookup)
    {
        var kind = Read(lookup);
        for (var i = 0; i < Read(lookup + 4); i++)
        {
            var pairs = lookup + Read(lookup + 6 + 2 * i);
            if (kind == ExtensionLookupType && Read(pairs + 2) == PairLookupType)
                pairs += Read(pairs + 4) << 16 | Read(pairs + 6);
            else if (kind != PairLookupType)
                continue;
            if (!pairTableOffsets.Contains(pairs))
                pairTableOffsets.Add(pairs);
        }
    }

    private bool TryFindAdvanceAdjustment(int pairs, ushort left, ushort right, out int advance)
    {
        advance = 0;
        var coverageIndex = FindCoverageIndex(pairs + Read(pairs + 2), left);
        if (coverageIndex < 0)
            return false;
        var holds = Read(pairs + 4);
        var size = 2 * (BitOperations.PopCount((uint)holds) + BitOperations.PopCount((uint)Read(pairs + 6)));
        var values = Read(pairs) == 1
            ? FindPairValueOffset(pairs + Read(pairs + 10 + 2 * coverageIndex), right, size)
            : pairs + 16 + (GetGlyphClass(pairs + Read(pairs + 8), left) * Read(pairs + 14) + GetGlyphClass(pairs + Read(pairs + 10), right)) * size;
        if (values < 0)
            return false;
        if ((holds & Advance) != 0)
            advance = (short)Read(values + 2 * BitOperations.PopCount((uint)holds & PlacementFlags));
        return true;
    }

    /// <summary>The glyph's number among the glyphs that a table covers, or -1 if it is not covered.</summary>
    private int FindCoverageIndex(int coverage, ushort glyph)
    {
        var count = Read(coverage + 2);
        if (Read(coverage) == 1)
        {
            for (var i = 0; i < count; i++)
                if (Read(coverage + 4 + 2 * i) == glyph)
                    return i;
            return -1;
        }

        var range = FindRangeOffset(coverage + 4, count, glyph);
        return range < 0 ? -1 : Read(range + 4) + glyph - Read(range);
    }

    private int FindPairValueOffset(int set, ushort right, int size)
    {
        for (var i = 0; i < Read(set); i++)
            if (Read(set + 2 + i * (size + 2)) == right)
                return set + 4 + i * (size + 2);
        return -1;
    }

    /// <summary>The class of a glyph. All glyphs of a class have the same distances to others; glyphs that are listed nowhere have the class 0.</summary>
    private int GetGlyphClass(int classes, ushort glyph)
    {
        if (Read(classes) == 1)
        {
            var index = glyph - Read(classes + 2);
            return index >= 0 && index < Read(classes + 4) ? Read(classes + 6 + 2 * index) : 0;
        }

        var range = FindRangeOffset(classes + 4, Read(classes + 2), glyph);
        return range < 0 ? 0 : Read(range + 4);
    }

    private int FindRangeOffset(int ranges, int count, ushort glyph)
    {
        for (var range = ranges; range < ranges + 6 * count; range += 6)
            if (glyph >= Read(range) && glyph <= Read(range + 2))
                return range;
        return -1;
    }

    /// <summary>Reads a number of two bytes; 0 beyond the end of a damaged table.</summary>
    private int Read(int at) => at >= 0 && at < table.Length - 1 ? table[at] << 8 | table[at + 1] : 0;
}
