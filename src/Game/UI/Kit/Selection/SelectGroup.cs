namespace Proj_pavik;

/// <summary>Limits how many of its elements are selected at the same time: one more deselects the one that was selected first.</summary>
public class SelectGroup : Component
{
    private int fullCount = 1;
    private int maxSelect = 1;
    private Action<bool, SceneObject>? onSelectChanged;
    private Action<bool>? onFullChanged;
    private bool selectedThisFrame;
    private bool unselectOnOutsidePress = true;

    public List<SelectComponent> selectElememts { get; private set; } = [];

    /// <summary>The selected elements, in the order in which they were selected.</summary>
    public List<SelectComponent> selectedList { get; private set; } = [];

    public void InitComponent(int maxSelect, int fullCount, Action<bool, SceneObject>? onSelectChanged, Action<bool>? onFullChanged)
        => InitComponent(unselectOnOutsidePress: true, maxSelect, fullCount, onSelectChanged, onFullChanged);

    /// <summary>Initialises the group without elements.</summary>
    /// <param name="unselectOnOutsidePress">Whether a press outside the group deselects all elements.</param>
    /// <param name="fullCount">The number of selected elements at which the selection is complete.</param>
    /// <param name="onFullChanged">Called after every change with whether the selection is complete.</param>
    public void InitComponent(bool unselectOnOutsidePress, int maxSelect, int fullCount,
        Action<bool, SceneObject>? onSelectChanged, Action<bool>? onFullChanged)
    {
        selectElememts = [];
        selectedList = [];
        this.unselectOnOutsidePress = unselectOnOutsidePress;
        this.maxSelect = maxSelect;
        this.fullCount = fullCount;
        this.onSelectChanged = onSelectChanged;
        this.onFullChanged = onFullChanged;
    }

    public void AddElement(SelectComponent element)
    {
        if (!selectElememts.Contains(element))
            selectElememts.Add(element);
        element.selectGroup = this;
    }

    public void RemoveElement(SelectComponent element) => selectElememts.Remove(element);

    public virtual bool isNeedSelect(SelectComponent element) => selectedList.Contains(element);

    public void OnSelected(bool select, SelectComponent element)
    {
        // An element that is selected again becomes the newest, and isn't in the list twice.
        selectedList.Remove(element);
        if (select)
        {
            if (selectedList.Count >= maxSelect)
            {
                selectedList[0].OnSelected?.Invoke(false);
                selectedList.RemoveAt(0);
            }

            selectedList.Add(element);
        }

        element.OnSelected?.Invoke(select);
        element.ChangeState(select);
        onSelectChanged?.Invoke(select, element.SceneObject);
        onFullChanged?.Invoke(selectedList.Count >= fullCount);
        foreach (var other in selectElememts)
        {
            if (!other.IsAlive() || isNeedSelect(other))
                continue;
            other.OnSelected?.Invoke(false);
            other.ChangeState(false);
        }

        selectedThisFrame = true;
    }

    public void UnselectAll()
    {
        if (!unselectOnOutsidePress)
            return;
        foreach (var element in selectElememts.ToArray())
            if (element.IsAlive() && isNeedSelect(element))
                OnSelected(false, element);
    }

    protected override void OnLateFrame()
    {
        if (Input.MouseWentDown && !selectedThisFrame)
            UnselectAll();
        selectedThisFrame = false;
    }
}
