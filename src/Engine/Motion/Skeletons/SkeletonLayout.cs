namespace Pavik.Engine;

/// <summary>A skeleton's data with every name turned into a number. Bone 0 is the object that the skeleton stands on.</summary>
internal sealed class SkeletonLayout
{
    private readonly string name;
    private readonly Dictionary<string, int> boneIndices = new() { [""] = 0 };
    private readonly Dictionary<string, int> slotIndices = [];
    private readonly Dictionary<string, BoundSkeletonClip> clips = [];

    public SkeletonLayout(SkeletonData data)
    {
        name = data.Name;
        Slots = [.. data.Slots];
        Bones = [new SkeletonBone(), .. data.Bones];
        ParentBoneIndices = new int[Bones.Length];
        for (var i = 1; i < Bones.Length; i++)
        {
            ParentBoneIndices[i] = Math.Max(0, FindBoneIndex(Bones[i].Parent));
            boneIndices.TryAdd(Bones[i].Name, i);
        }

        // The bones that a slot's picture follows: first the slot's own bone, then those along which the picture bends.
        SlotBoneIndices = [.. Slots.Select(slot => slot.BendBones.Prepend(slot.Bone).Select(bone => Math.Max(0, FindBoneIndex(bone))).ToArray())];
        SlotMatrices = [.. Slots.Select(slot => SkeletonPose.CreateMatrix(slot.Position, slot.Rotation, slot.Scale))];
        for (var i = 0; i < Slots.Length; i++)
            slotIndices.TryAdd(Slots[i].Name, i);
        foreach (var clip in data.Clips)
            clips.TryAdd(clip.Name, new BoundSkeletonClip(clip, this));
    }

    public SkeletonBone[] Bones { get; }

    /// <summary>The parent's number for each bone, always lower than its own.</summary>
    public int[] ParentBoneIndices { get; }

    public SkeletonSlot[] Slots { get; }

    /// <summary>For each slot, the number of its bone, and then those of the bones along which its picture bends.</summary>
    public int[][] SlotBoneIndices { get; }

    /// <summary>Where each slot's picture lies on its bone.</summary>
    public Matrix3x2[] SlotMatrices { get; }

    /// <summary>The number of a bone; -1 for an unknown name, which is logged.</summary>
    public int FindBoneIndex(string bone) => FindIndex(boneIndices, bone, "bone");

    /// <summary>The number of a slot; -1 for an unknown name, which is logged.</summary>
    public int FindSlotIndex(string slot) => FindIndex(slotIndices, slot, "slot");

    /// <summary>The numbers of these slots, from back to front; all slots when none are named.</summary>
    public int[] FindSlotIndices(List<string> names)
        => names.Count == 0 ? [.. Enumerable.Range(0, Slots.Length)] : [.. names.Select(FindSlotIndex).Where(static number => number >= 0).Order()];

    public BoundSkeletonClip? FindClip(string clip) => clips.GetValueOrDefault(clip);

    private int FindIndex(Dictionary<string, int> numbers, string wanted, string kind)
    {
        if (numbers.TryGetValue(wanted, out var number))
            return number;
        Log.Error($"The skeleton '{name}' has no {kind} '{wanted}', or lists it too late, so a reference to it is ignored.");
        return -1;
    }
}
