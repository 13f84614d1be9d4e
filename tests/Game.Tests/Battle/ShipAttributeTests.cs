/*
 * Checks the arithmetic of the ship's attributes and when they notify their listeners. The
 * attributes are plain objects, so no battle or frames are needed: a test changes a bonus, reads
 * the value and compares it with what the listener heard.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class ShipAttributeTests
{
    /// <summary>
    /// The value is the base changed by the percentage, plus the extra. Halves go to the even
    /// number: 2.5 becomes 2 and 3.5 becomes 4. The two large rows guard against overflow:
    /// 30,000,000 * 100 doesn't fit into an int, and a result above the int range stops at its
    /// maximum.
    /// </summary>
    [Theory]
    [InlineData(100, 50, 0, 150)]
    [InlineData(5, -50, 0, 2)]
    [InlineData(7, -50, 0, 4)]
    [InlineData(10, 0, 5, 15)]
    [InlineData(30_000_000, 0, 0, 30_000_000)]
    [InlineData(int.MaxValue, 900, 0, int.MaxValue)]
    public void AnAttributeCombinesBaseValuePercentageAndExtra(int baseValue, int percent, int extra, int expected)
    {
        var attribute = new CharacterAttributeBase(baseValue);
        var wide = new CharacterAttributeBase_Long(baseValue);
        attribute.AddPercentUp(percent);
        attribute.AddExtraUp(extra);
        wide.AddPercentUp(percent);
        wide.AddExtraUp(extra);
        Assert.Equal(expected, attribute.GetValueMax());
        Assert.Equal(expected, wide.GetValueMax());
        attribute.SetEnable(false);
        Assert.Equal(0, attribute.GetValueMax());
        // This removes the bonuses and also enables the attribute again.
        attribute.ResetAllUp();
        Assert.Equal(baseValue, attribute.GetValueMax());
    }

    [Fact]
    public void HealthReportsEachChangeOnceEvenIfAListenerChangesIt()
    {
        var health = new CharacterConsumAttribute(9, 9);
        var changes = new List<long>();
        var ends = 0;
        health.AddPercentUp(-50);
        Assert.Equal(5, health.GetValueMax());
        // The maximum falls to 4.5, rounded up to 5, but the current 9 stays, so 9 / 5 gives 180
        // percent.
        Assert.Equal(180, health.GetValuePre());

        health = new CharacterConsumAttribute(100, 100);
        health.SetEvent(
            change =>
            {
                changes.Add(change);
                // Reading the maximum inside the listener must not report the same change again.
                health.GetValueMax();
                if (changes.Count == 2)
                    health.UpdateValueCur(-1000);
            },
            null,
            () => ends++);
        health.UpdateValueCur(5);
        // Health was already full, so nothing changed and nothing is reported.
        Assert.Empty(changes);

        // A higher maximum also heals by the same amount, once.
        health.AddBaseUp(50);
        Assert.Equal(150, health.GetValueMax());
        Assert.Equal([50], changes);

        // The listener answers the second change with one that brings the health to zero.
        health.UpdateValueCur(-30);
        // 150 - 30 leaves 120, so the listener's -1000 is cut to -120 and reported as that.
        Assert.Equal([50, -30, -120], changes);
        health.UpdateValueCur(-1);
        Assert.Equal((0, 1, 3), (health.GetValueCur(), ends, changes.Count));
        health.UpdateValueCur(10);
        health.UpdateValueCur(-10);
        // Health rose above zero in between, so reaching zero again counts as a second end.
        Assert.Equal(2, ends);
    }

    [Fact]
    public void AMultiplierNotifiesItsListenerOfChanges()
    {
        var speed = new CharacterPercentageAttribute(100, 0.01f);
        var heard = new List<float>();
        speed.SetEvent(heard.Add);
        speed.AddBaseUp(0);
        speed.AddBaseUp(-20);
        speed.ReSet(0, 0.01f);
        // Adding 0 is silent, and so is ReSet, although it brings the value to 0. Only the step
        // from 1 to 0.8 is heard.
        Assert.Equal(0.8f, Assert.Single(heard), 0.0001f);
        Assert.Equal(0, speed.GetValueMax());
    }
}
