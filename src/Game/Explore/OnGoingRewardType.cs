namespace Proj_pavik;

/// <summary>Why a reward of exploring has to wait.</summary>
public enum OnGoingRewardType
{
    Unknow = 0,

    /// <summary>Until its time has come.</summary>
    CountDown = 1,

    DeliverGoods = 2,
    SearchPeople = 3,
    Collect = 4,
}
