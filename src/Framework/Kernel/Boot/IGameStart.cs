namespace Ferrox;

/// <summary>What a game decides for itself while it starts; it stands beside the <see cref="GameStartEntry"/> that drives it.</summary>
public abstract class IGameStart : Component
{
    public GameStartEntry Entry { get; internal set; } = null!;

    /// <summary>The core modules run: bring the content up to date, then call <see cref="LoadingUIShow"/>.</summary>
    public abstract void InitPatchManager();

    /// <summary>With the package loader in use: read the configuration, then call <see cref="InitConfigOver"/>.</summary>
    public virtual void InitConfig_newRes() { }

    /// <summary>Read the configuration from this bundle, then call <see cref="InitConfigOver"/>.</summary>
    public abstract void InitConfig(ResourcesInfo? config);

    /// <summary>Everything is there and runs.</summary>
    public abstract void StartGame();

    public virtual void MnieGameProjectSetting() { }

    public virtual void RegisterProcedure() { }

    public virtual void RegisterLogicCtr() { }

    /// <summary>Sets which layers touch each other.</summary>
    public virtual void SetLayerCollisionMatrix() { }

    public void LoadingUIShow() => Entry.OpenLoadingStage();

    public void InitConfigOver() => Entry.EnterGameLogic();
}
