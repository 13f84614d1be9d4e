namespace Proj_pavik;

/// <summary>What surrounds a battle: its place on the planet, its stars, rewards and difficulty. It has the id of its stage.</summary>
public sealed class Mission : ConfigRow
{
    public int M;

    /// <summary>A text's key.</summary>
    public string name = "";

    public string Sprite = "";

    /// <summary>Turns the planet to this mission, in degrees.</summary>
    public Vector3 Rot;

    /// <summary>-1 for none.</summary>
    public int NextMissionID;

    /// <summary>For each idle minute: "item-count-chance", joined by ";"; the chance is not used.</summary>
    public string idleFixedReward = "";

    /// <summary>For each idle minute: "item-count-chance of 10000", joined by ";"; the count is not used.</summary>
    public string idleRandomReward = "";

    /// <summary>For each star in turn: "item-count", joined by ";".</summary>
    public string missionReward = "";

    /// <summary>1 gives a star for winning.</summary>
    public int isPass;

    /// <summary>Percent of the enemies to destroy for a star; 0 for none.</summary>
    public int KillNumbers;

    /// <summary>Hits that a star allows; 0 for none.</summary>
    public int BeHitTimes;

    /// <summary>Percent of health to keep for a star; 0 for none.</summary>
    public int LeftHP;

    /// <summary>Seconds for a star, and the battle's limit; 0 for none.</summary>
    public int PassTime;

    /// <summary>Takes so many of 10000 from the health and attack of both sides.</summary>
    public int LimitRate;

    /// <summary>Of 10000.</summary>
    public int PlayerCritReduce;

    /// <summary>Of 10000.</summary>
    public int PlayerDodgeReduce;

    public float ATKdifficut;
    public float HPdifficut;

    /// <summary>What the battle drops: "item-count-weight", joined by ";".</summary>
    public string resources = "";

    /// <summary>Items joined by ";".</summary>
    public string resourcespreview = "";

    /// <summary>The key of a hint in the list of missions.</summary>
    public string FunctionPrompt = "";

    /// <summary>The power that a player should have.</summary>
    public int Recpower;

    /// <summary>High actions that help those who have less.</summary>
    public int[] RecpowerBuff = [];

    /// <summary>Military experience for each minute while this is the player's latest mission.</summary>
    public int addExp;
}
