namespace Proj_pavik;

/// <summary>
/// A mission of the campaign: its place on the planet, stars, rewards and difficulty.
/// The battle itself is the <see cref="Stage"/> with the same id.
/// </summary>
public sealed class Mission : ConfigRow
{
    public int M;

    /// <summary>The key of a localised text.</summary>
    public string name = "";

    public string Sprite = "";

    /// <summary>The rotation of the planet that brings this mission to the front, in degrees.</summary>
    public Vector3 Rot;

    /// <summary>The next mission; -1 for none.</summary>
    public int NextMissionID;

    /// <summary>The items that the player gets for each minute without playing: "item-count-chance", joined by ";". The chance isn't used.</summary>
    public string idleFixedReward = "";

    /// <summary>The items that may come for each minute without playing: "item-count-chance in ten-thousandths", joined by ";". The count isn't used.</summary>
    public string idleRandomReward = "";

    /// <summary>The reward for each star, in the order of the stars: "item-count", joined by ";".</summary>
    public string missionReward = "";

    /// <summary>1 if the player gets a star for winning the mission.</summary>
    public int isPass;

    /// <summary>The percentage of enemies that the player has to destroy for a star; 0 if the mission has no star for that.</summary>
    public int KillNumbers;

    /// <summary>The highest number of hits with which the player still gets a star; 0 if the mission has no star for that.</summary>
    public int BeHitTimes;

    /// <summary>The percentage of health that the player must have left for a star; 0 if the mission has no star for that.</summary>
    public int LeftHP;

    /// <summary>The time limit of the battle, in seconds. The player gets a star for winning within this time. 0 means no limit and no such star.</summary>
    public int PassTime;

    /// <summary>By how much the health and attack of both sides are reduced, in ten-thousandths.</summary>
    public int LimitRate;

    /// <summary>By how much the player's chance of critical hits is reduced, in ten-thousandths.</summary>
    public int PlayerCritReduce;

    /// <summary>By how much the player's chance to dodge hits is reduced, in ten-thousandths.</summary>
    public int PlayerDodgeReduce;

    public float ATKdifficut;
    public float HPdifficut;

    /// <summary>What the battle drops: "item-count-weight", joined by ";".</summary>
    public string resources = "";

    /// <summary>The items that are shown as possible loot, joined by ";".</summary>
    public string resourcespreview = "";

    /// <summary>A text in the list of missions about the feature that the mission unlocks, as a key.</summary>
    public string FunctionPrompt = "";

    /// <summary>The power that is recommended for the mission.</summary>
    public int Recpower;

    /// <summary>High actions that help players whose power is below <see cref="Recpower"/>.</summary>
    public int[] RecpowerBuff = [];

    /// <summary>The military experience that the player gets for each minute while this is the furthest mission that the player has reached.</summary>
    public int addExp;
}
