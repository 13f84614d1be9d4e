/*
 * Builds a wingman from the star rows 2, 3 and 8 of the real tables, runs frames until its
 * skeleton exists, and reads the visible hull slots from the skeleton's pose.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class WingmanLookTests
{
    [Fact]
    public void AWingmanShowsTheHullsOfItsStarsInBattle()
    {
        using var player = new PlayerRun();
        Assert.Equal(["hull1", "hull2 hull1", "hull3 hull2 hull1"], new[] { 2, 3, 8 }.Select(GetHullNames));

        string GetHullNames(int stars)
        {
            var wingman = new SceneObject("wingman").AddComponent<BattleWingman>();
            var row = WingmanStarProDictionary.GetParamList().First(row => row.Star == stars);
            wingman.InitWingman(WingmanDictionary.GetParam(row.WingmanID)!, row, attackShare: 1);
            player.Game.RunUntil(() => wingman.GetComponentInChildren<Skeleton>() is not null);
            var pose = wingman.GetComponentInChildren<Skeleton>()!.Pose;
            // The index counts through the whole, unfiltered slot list, because the pose finds a
            // sprite by that number. The names come out in layout order, as in "hull3 hull2
            // hull1".
            var hulls = pose.Layout.Slots.Where((slot, number) => slot.Name.StartsWith("hull") && pose.GetSprite(number) is not null);
            return string.Join(' ', hulls.Select(static slot => slot.Name));
        }
    }
}
