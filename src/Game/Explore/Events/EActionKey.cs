namespace Proj_pavik;

/// <summary>What answers to events can do, with the values that each wants.</summary>
public enum EActionKey
{
    /// <summary>An amount, which may be below 0.</summary>
    AddFuel = 3,

    /// <summary>An amount, and 1 if the player sees it as a reward.</summary>
    AddHonour = 4,

    /// <summary>The event that follows.</summary>
    OpenEvent = 11,

    FinishEvent = 12,
    FinishEventToo = 13,

    /// <summary>A name and the value that exploring keeps under it.</summary>
    SetData = 31,

    /// <summary>A name and how much its value changes.</summary>
    AddData = 32,

    /// <summary>As <see cref="SetData"/>, until the map changes.</summary>
    SetTempData = 33,

    /// <summary>As <see cref="AddData"/>, until the map changes.</summary>
    AddTempData = 34,

    /// <summary>Items and counts by turns.</summary>
    Give = 101,

    /// <summary>Items and counts by turns, whatever the player holds.</summary>
    Take = 102,

    /// <summary>Items of which nothing is left.</summary>
    Clear = 103,

    /// <summary>A smuggled item, and how its price changes in hundredths of a percent.</summary>
    ChangePrice = 201,
}
