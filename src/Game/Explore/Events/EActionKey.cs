namespace Proj_pavik;

/// <summary>The effects that answers to events can have. Each comment names the values that the effect needs.</summary>
public enum EActionKey
{
    /// <summary>Adds fuel. Needs the amount, which may be below 0.</summary>
    AddFuel = 3,

    /// <summary>Adds honour. Needs the amount, and 1 if the player first sees the honour as a reward.</summary>
    AddHonour = 4,

    /// <summary>Opens another event. Needs its id.</summary>
    OpenEvent = 11,

    FinishEvent = 12,
    FinishEventAlias = 13,

    /// <summary>Saves a number under a name. Needs the name and the number.</summary>
    SetData = 31,

    /// <summary>Changes a saved number. Needs its name, and the amount that is added.</summary>
    AddData = 32,

    /// <summary>Saves a number under a name until the map changes. Needs the name and the number.</summary>
    SetTempData = 33,

    /// <summary>Changes a number that is saved until the map changes. Needs its name, and the amount that is added.</summary>
    AddTempData = 34,

    /// <summary>Gives items to the player. Needs pairs of item id and count.</summary>
    GiveItems = 101,

    /// <summary>Takes items from the player. Needs pairs of item id and count. If the player has fewer of an item, all of them are taken.</summary>
    TakeItems = 102,

    /// <summary>Takes all items with certain ids from the player. Needs the ids.</summary>
    ClearItems = 103,

    /// <summary>Changes the price of a smuggled item. Needs the id of the item, and the change in hundredths of a percent.</summary>
    ChangeSmugglePrice = 201,
}
