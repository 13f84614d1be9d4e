namespace Proj_pavik;

/// <summary>Turns enemy bullets back, as long as a buff of the ship asks for it.</summary>
public sealed class CounterShield
{
    private readonly SceneObject? effect;
    private readonly RunTimeShipData shipData;
    private readonly List<CounterData> counters = [];

    public CounterShield(SceneObject owner, RunTimeShipData ship)
    {
        shipData = ship;
        effect = ShieldEffect.CreateHidden("Item/PaVik_eff_Counter", owner, new Vector3(0, 10, 0), scale: 5);
        if (effect?.GetComponentInChildren<BulletCounterTrigger>(includeInactive: true) is { } trigger)
            trigger.ConsumeCounter = OnCounterConsumed;
    }

    /// <summary>Lets the ship turn back so many bullets.</summary>
    /// <remarks>The counter that ends first is used up first; but a new counter that outlasts all others is used up before them.</remarks>
    public void AddCounter(int buffId, int count, float duration)
    {
        var added = new CounterData { endTime = Time.ScaledSeconds + duration, Counter = count, buffID = buffId };
        counters.Insert(Math.Max(0, counters.FindIndex(other => other.endTime >= added.endTime)), added);
        UpdateEffectVisibility();
    }

    public void RemoveCounter(int buffId)
    {
        var index = counters.FindLastIndex(counter => counter.buffID == buffId);
        if (index >= 0)
            counters.RemoveAt(index);
        UpdateEffectVisibility();
    }

    /// <summary>Hides the effect, and shows it again if the ship can still turn back bullets.</summary>
    public void ReSet()
    {
        effect?.SetActive(false);
        UpdateEffectVisibility();
    }

    private void UpdateEffectVisibility()
    {
        if (effect.IsAlive())
            effect.SetActive(counters.Count > 0);
    }

    // This does not remove the counter itself: when the buff ends, its remove actions call RemoveCounter.
    private void OnCounterConsumed(int number)
    {
        if (counters.Count == 0)
            return;
        var first = counters[0];
        first.Counter--;
        if (first.Counter < 1)
            shipData.RemoveBuff(first.buffID);
    }
}
