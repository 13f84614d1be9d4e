namespace Proj_pavik;

/// <summary>
/// A pointer that swings over several factors until the player stops it. The rewards are multiplied by the factor where it stops.
/// The pointer takes the rotation of a slot, so both must turn around the same point.
/// </summary>
public sealed class VictoryWheel : Component
{
    private const float InitialStepSeconds = 0.15f;

    private static readonly Color TextOnLightColor = Color.FromBytes(58, 24, 0);
    private static readonly Color TextOnDarkColor = Color.FromBytes(244, 248, 255);

    public SceneObject Pointer = null!;

    /// <summary>The parent of the slots. Each slot has a text.</summary>
    public SceneObject Content = null!;

    private List<Transform> slots = [];
    private List<Text> factorTexts = [];
    private bool isSpinning;
    private bool isButtonHeld;
    private float stepTimer = InitialStepSeconds;
    private int stepIndex;

    private int CurrentSlot => slots.Count - Math.Abs(stepIndex + 1 - slots.Count);

    public void StartWork() => isSpinning = true;

    public void StopWork() => isSpinning = false;

    /// <summary>Stops the pointer while a finger is on this button, so that the player gets the factor that was visible at the moment of the press.</summary>
    public void PauseWhilePressed(Selectable button)
    {
        var listener = EventListener.Get(button);
        listener.onDown = _ => isButtonHeld = button.IsUsable;
        listener.onUp = _ => isButtonHeld = false;
    }

    /// <summary>Stops the pointer, and returns the factor where it stands.</summary>
    public float GetRWconunt()
    {
        StopWork();
        return GetPrizeRow(CurrentSlot).Nums;
    }

    protected override void OnCreated()
    {
        slots = Content.GetChildrenTransform();
        factorTexts = slots.ConvertAll(static slot => slot.SceneObject.GetComponentInChildren<Text>()!);
        foreach (var (place, factor) in factorTexts.Index())
            factor.Content = $"×{GetPrizeRow(place + 1).Nums}";
        UpdatePointer();
    }

    protected override void OnFrame()
    {
        if (!isSpinning || isButtonHeld)
            return;
        stepTimer -= Time.UnscaledDelta;
        if (stepTimer > 0)
            return;
        factorTexts[CurrentSlot - 1].Color = TextOnDarkColor;
        stepIndex++;
        if (stepIndex >= 2 * (slots.Count - 1))
            stepIndex = 0;
        UpdatePointer();
        var stay = GetPrizeRow(CurrentSlot).waitTime;
        stepTimer = Randomness.Shared.Range(stay[0], stay[1]);
    }

    private static MissionRandomPrize GetPrizeRow(int slot)
        => MissionRandomPrizeDictionary.GetParam(slot) ?? new MissionRandomPrize { Nums = 1, waitTime = [1, 1] };

    private void UpdatePointer()
    {
        Pointer.Transform.LocalRotation = slots[CurrentSlot - 1].LocalRotation;
        factorTexts[CurrentSlot - 1].Color = TextOnLightColor;
    }
}
