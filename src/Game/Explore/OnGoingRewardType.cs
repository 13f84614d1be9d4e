namespace Proj_pavik;

/// <summary>What the player has to wait for until a reward of the explore mode is given.</summary>
public enum OnGoingRewardType
{
    Unknow = 0,

    /// <summary>The player has to wait for some time.</summary>
    CountDown = 1,

    DeliverGoods = 2,
    SearchPeople = 3,
    Collect = 4,
}
