namespace Ferrox;

/// <summary>The part of the start that differs from game to game. The <see cref="GameStartEntry"/> on the same object calls this component.</summary>
public abstract class IGameStart : Component
{
    public GameStartEntry Entry { get; internal set; } = null!;

    /// <summary>Called when the core modules run. The game updates its content here, and then calls <see cref="LoadingUIShow"/>.</summary>
    public abstract void InitPatchManager();

    /// <summary>Called in place of <see cref="InitConfig"/> if the package loader is in use; has to do the same without a bundle.</summary>
    public virtual void InitConfig_newRes() { }

    /// <summary>Called with the bundle of the configuration. The game reads the configuration here, and then calls <see cref="InitConfigOver"/>.</summary>
    public abstract void InitConfig(ResourcesInfo? config);

    /// <summary>Called when everything is loaded and running. The game starts its first procedure here.</summary>
    public abstract void StartGame();

    public virtual void MnieGameProjectSetting() { }

    public virtual void RegisterProcedure() { }

    public virtual void RegisterLogicCtr() { }

    /// <summary>Defines which layers of objects can collide with each other.</summary>
    public virtual void SetLayerCollisionMatrix() { }

    public void LoadingUIShow() => Entry.OpenLoadingStage();

    public void InitConfigOver() => Entry.EnterGameLogic();
}
