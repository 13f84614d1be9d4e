/*
 * Checks that the object pool hands out recycled copies of a template and gets rid of copies it
 * can't use again. The pool is a shared instance, so each test creates a game run first and then
 * calls OnInit before it uses the pool.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class DynamicItemPoolTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly DynamicItemPool pool = DynamicItemPool.I;
    private readonly SceneObject template = new("cell");

    public DynamicItemPoolTests() => pool.OnInit();

    private Transform PoolTransform => Runtime.Current.Scenes.PersistentScene.Roots.Single(static root => root.Name == "Pool").Transform;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ThePoolReusesRecycledObjects()
    {
        pool.CreatePool(template, 2);
        Assert.Equal((2, true), (PoolTransform.ChildCount, template.ActiveSelf));
        var parent = new SceneObject("list").Transform;
        // The pool holds two copies, so the third has to be made on demand.
        var cells = new[] { pool.Spawn(template, parent), pool.Spawn(template, parent), pool.Spawn(template, parent) };
        Assert.All(cells, cell => Assert.Equal((true, parent), (cell.ActiveSelf, cell.Transform.Parent)));
        pool.Recycle(cells[0]);
        pool.Recycle(cells[1]);
        // Destroys one of the two recycled copies from outside. The next spawn must return the one
        // that is still alive.
        cells[0].Destroy();
        Assert.Same(cells[1], pool.Spawn(template));
    }

    [Fact]
    public void CopiesOfAnUnknownTemplateAreNotKept()
    {
        var cell = pool.Spawn(template);
        // No pool was created for this template, so the returned copy is destroyed and a message
        // is logged.
        pool.Recycle(cell);
        Assert.False(cell.IsAlive());
        Assert.EndsWith("没回收物体，请检查代码cell", game.LogLines[^1]);
        pool.CreatePool(null, 1);
        Assert.EndsWith("prefab 加载错误，请检查", Assert.Single(game.Errors));
    }

    [Fact]
    public void PooledCopiesAreDestroyedWithTheirTemplate()
    {
        pool.CreatePool(template, 3);
        var cell = pool.Spawn(template);
        template.Destroy();
        pool.Recycle(cell);
        // A pool of size 0 adds no child, so a child left over would be a copy of the destroyed
        // template.
        pool.CreatePool(new SceneObject("another"), 0);
        game.RunFrames();
        Assert.Equal(0, PoolTransform.ChildCount);
    }
}
