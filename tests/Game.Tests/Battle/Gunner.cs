/*
 * Stands in for a ship in weapon tests by implementing the IRunTimeShip members again, so calls
 * through the interface get these simple answers. SetShotSpeed passes a factor to all registered
 * listeners.
 */
using System.Globalization;
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>A ship that has nothing but weapons, and reads texts from tables as plain numbers.</summary>
internal sealed class Gunner : RunTimeShipData, IRunTimeShip
{
    private readonly List<Action<float>> shotSpeedListeners = [];

    public Gunner(bool isPlayer = true) => isP = isPlayer;

    public int ShotSpeedListenerCount => shotSpeedListeners.Count;

    public void SetShotSpeed(float factor) => shotSpeedListeners.ForEach(listener => listener(factor));

    void IRunTimeShip.AddShotSpeedChangeListener(Action<float> listener)
    {
        shotSpeedListeners.Add(listener);
        // A new listener starts at normal speed, even after SetShotSpeed was called with another
        // factor.
        listener(1);
    }

    void IRunTimeShip.RemoveShotSpeedChangeListener(Action<float> listener) => shotSpeedListeners.Remove(listener);

    /// <summary>
    /// The cast cuts off fractions, so a rate of 2.9 becomes 2.
    /// </summary>
    BulletAttackInfo IRunTimeShip.GetBulletAttackInfo(float attackRate, int effectId) => new(this, (int)attackRate) { EffectID = effectId };

    float IRunTimeShip.GetTemp_float(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    int IRunTimeShip.GetTemp_int(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
