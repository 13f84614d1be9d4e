namespace Proj_pavik;

/// <summary>The base of controllers whose feature adds to the player's attributes. <see cref="PlayerPropertiesManager"/> starts them.</summary>
public abstract class PropertiesControlBase<T> : RichControlBase<T>, IPlayerPropertiesListener where T : PropertiesControlBase<T>, new()
{
    /// <summary>The attributes that the feature adds, as they were last calculated.</summary>
    protected PropertiesDic Properties { get; } = new();

    /// <summary>Set to true when the attributes have changed, so that the player's total is calculated again.</summary>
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
        AddAttributesTo(Properties);
        Dirty = false;
    }

    public bool IsDirty() => Dirty;

    /// <summary>Adds all attributes that the feature gives the player to the given set.</summary>
    public abstract void AddAttributesTo(PropertiesDic properties);
}
