namespace Proj_pavik;

/// <summary>A pointer that swings over several factors until the player stops it. The rewards are multiplied by the factor where it stops. The pointer takes the rotation of a slot, so both must turn around the same point.</summary>
public sealed class VictoryWheel : Component
{
    private const float FirstStep = 0.15f;

    private static readonly Color OnLight = Color.FromBytes(58, 24, 0);
    private static readonly Color OnDark = Color.FromBytes(244, 248, 255);

    public SceneObject Pointer = null!;

    /// <summary>The parent of the slots. Each slot has a text.</summary>
    public SceneObject Content = null!;

    private List<Transform> slots = [];
    private List<Text> factors = [];
    private bool isWorking;
    private bool isHeld;
    private float stepTimer = FirstStep;
    private int stepIndex;

    private int CurrentSlot => slots.Count - Math.Abs(stepIndex + 1 - slots.Count);

    public void StartWork() => isWorking = true;

    public void StopWork() => isWorking = false;

    /// <summary>Stops the pointer while a finger is on this button, so that the player gets the factor that was visible at the moment of the press.</summary>
    public void RestUnder(Selectable button)
    {
        var listener = EventListener.Get(button);
        listener.onDown = _ => isHeld = button.IsUsable;
        listener.onUp = _ => isHeld = false;
    }

    /// <summary>Stops the pointer, and returns the factor where it stands.</summary>
    public float GetRWconunt()
    {
        StopWork();
        return RowOf(CurrentSlot).Nums;
    }

    protected override void OnCreated()
    {
        slots = Content.GetChildrenTransform();
        factors = slots.ConvertAll(static slot => slot.SceneObject.GetComponentInChildren<Text>()!);
        foreach (var (place, factor) in factors.Index())
            factor.Content = $"×{RowOf(place + 1).Nums}";
        PlacePointer();
    }

    protected override void OnFrame()
    {
        if (!isWorking || isHeld)
            return;
        stepTimer -= Time.UnscaledDelta;
        if (stepTimer > 0)
            return;
        factors[CurrentSlot - 1].Color = OnDark;
        stepIndex++;
        if (stepIndex >= 2 * (slots.Count - 1))
            stepIndex = 0;
        PlacePointer();
        var stay = RowOf(CurrentSlot).waitTime;
        stepTimer = Randomness.Shared.Range(stay[0], stay[1]);
    }

    private static MissionRandomPrize RowOf(int slot) => MissionRandomPrizeDictionary.GetParam(slot) ?? new MissionRandomPrize { Nums = 1, waitTime = [1, 1] };

    private void PlacePointer()
    {
        Pointer.Transform.LocalRotation = slots[CurrentSlot - 1].LocalRotation;
        factors[CurrentSlot - 1].Color = OnLight;
    }
}
