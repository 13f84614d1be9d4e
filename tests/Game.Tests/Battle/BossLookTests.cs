/*
 * Compares the boss tables with the model bundles: an animation that a phase asks for must exist
 * as a clip in that boss's skeleton. The looks are gathered by following ids from phase to move
 * step to effect to action.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class BossLookTests
{
    [Fact]
    public void ModelsHaveTheLooksThatTheirPhasesAskFor()
    {
        using var player = new PlayerRun();
        var asked = 0;
        foreach (var boss in BossWeaponDictionary.GetParamList())
        {
            var model = $"Prefabs/Ship_Enemy/{EnemyConfigDictionary.GetParam(boss.id)!.Prefab}.prefab{AssetKinds.BundleEnding}";
            var clips = Bundle.Open(model.ToLowerInvariant())!.LoadAll<SceneObject>()[0].GetComponentInChildren<Skeleton>()!.Data!.Clips.ConvertAll(static clip => clip.Name);
            foreach (var look in new[] { boss.BossSkill1, boss.BossSkill2, boss.BossSkill3, boss.BossSkill4, boss.BossSkill5 }.SelectMany(LooksOf))
            {
                Assert.Contains(look, clips);
                asked++;
            }
        }

        // If the tables led to no looks at all, the loops would check nothing and pass, so at
        // least one must have been found.
        Assert.True(asked > 0);
    }

    /// <summary>
    /// A phase that is null or has no steps yields nothing, so bosses with fewer than five phases
    /// need no special case.
    /// </summary>
    private static IEnumerable<string> LooksOf(BossSkillInfo? phase)
        => from id in phase?.MoveActionRefIDs ?? []
           let step = MoveActionRefDictionary.GetParam(id)!
           where step.moveActionType == MoveActionType.MA_DoAction
           from effect in step.values
           from action in HighActionDictionary.GetParam((int)effect)!.BaseActions
           where action.name == ActionKey.SA_PlayAnimation
           select action.values[0];
}
