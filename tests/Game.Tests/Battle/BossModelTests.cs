/*
 * Checks the boss models against what battles demand of them: clips for the animations in their
 * phases, colliders that can be switched off, and a flash limited to the struck part. The models
 * are loaded straight from their bundles by the prefab name in the enemy table. Each test starts a
 * player first and keeps it until the end.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class BossModelTests
{
    [Fact]
    public void BossModelsHaveEveryAnimationThatTheirPhasesPlay()
    {
        using var player = new PlayerRun();
        var asked = 0;
        foreach (var boss in BossWeaponDictionary.GetParamList())
        {
            var clips = LoadModel(boss).GetComponentInChildren<Skeleton>()!.Data!.Clips.ConvertAll(static clip => clip.Name);
            foreach (var look in new[] { boss.BossSkill1, boss.BossSkill2, boss.BossSkill3, boss.BossSkill4, boss.BossSkill5 }.SelectMany(GetAnimationNames))
            {
                Assert.Contains(look, clips);
                asked++;
            }
        }

        Assert.True(asked > 0);
    }

    [Fact]
    public void EveryColliderOfABossCanBeSwitchedOff()
    {
        using var player = new PlayerRun();
        foreach (var model in BossWeaponDictionary.GetParamList().Select(LoadModel))
            Assert.Subset(
                model.GetComponent<BossViewControl>()!.AllColliders.ToHashSet(),
                model.GetComponentsInChildren<Collider2D>(includeInactive: true).Select(static part => part.SceneObject).ToHashSet());
    }

    [Fact]
    public void OnlyThePartThatIsStruckFlashes()
    {
        using var player = new PlayerRun();
        // A clone is struck, so the model loaded from the bundle keeps its state.
        var foreman = LoadModel(BossWeaponDictionary.GetParamList().First(static boss => EnemyConfigDictionary.GetParam(boss.id)!.Prefab == "Foreman")).Clone();
        player.Game.RunFrames(1);
        foreman.GetComponentInChildren<BulletTrigger>()!.OnTriggerBullet(
            new BulletInfo(null, attackRate: 1, decayRate: 1, effectId: 5, parameters: null) { HitPosition = new Vector2(-18, -8) });
        // The hit colours are read after one more frame, and a slot counts as flashing when its
        // alpha is above 0.
        player.Game.RunFrames(1);
        var pose = foreman.GetComponentInChildren<Skeleton>()!.Pose;
        Assert.Equal(["left"], pose.Layout.Slots.Where((_, slot) => pose.HitColors[slot].A > 0).Select(static slot => slot.Name));
    }

    private static SceneObject LoadModel(BossWeapon boss)
    {
        // The path is put in lower case before the bundle is opened, as the names in the table
        // contain capitals, such as Foreman.
        var model = $"Prefabs/Ship_Enemy/{EnemyConfigDictionary.GetParam(boss.id)!.Prefab}.prefab{AssetKinds.BundleExtension}";
        return Bundle.Open(model.ToLowerInvariant())!.LoadAll<SceneObject>()[0];
    }

    /// <summary>
    /// Effect ids are stored among a step's general values, so they are cast to int before the
    /// lookup. Steps of other types are filtered out first, because their values need not be ids.
    /// </summary>
    private static IEnumerable<string> GetAnimationNames(BossSkillInfo? phase)
        => from id in phase?.MoveActionRefIDs ?? []
           let step = MoveActionRefDictionary.GetParam(id)!
           where step.moveActionType == MoveActionType.MA_DoAction
           from effect in step.values
           from action in HighActionDictionary.GetParam((int)effect)!.BaseActions
           where action.name == ActionKey.SA_PlayAnimation
           select action.values[0];
}
