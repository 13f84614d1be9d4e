namespace Proj_pavik;

/// <summary>The base of controllers whose feature adds to the player's attributes; they start together with <see cref="PlayerPropertiesManager"/>.</summary>
public abstract class PropertiesControlBase<T> : RichControlBase<T>, IPlayerPropertiesListener where T : PropertiesControlBase<T>, new()
{
    /// <summary>What the feature gives, as of the last count.</summary>
    protected PropertiesDic Properties { get; } = new();

    /// <summary>The sum over all features is out of date.</summary>
    protected bool Dirty { get; set; }

    public override void OnInit()
    {
        StartKey = MyGlobalEventType.Properties_INIT;
        base.OnInit();
    }

    public override void SwitchListener(bool on)
    {
        base.SwitchListener(on);
        if (on)
            InitPlayerPropertiesListener();
    }

    public virtual void InitPlayerPropertiesListener()
    {
        ReCount();
        PlayerPropertiesManager.Instance.AddListener(typeof(T).Name, this);
    }

    public PropertiesDic GetCount(bool force)
    {
        if (force || Dirty)
            ReCount();
        return Properties;
    }

    public void ReCount()
    {
        Properties.Clear();
        AddTo(Properties);
        Dirty = false;
    }

    public bool IsDirty() => Dirty;

    /// <summary>Adds everything that the feature gives now.</summary>
    public abstract void AddTo(PropertiesDic properties);
}
