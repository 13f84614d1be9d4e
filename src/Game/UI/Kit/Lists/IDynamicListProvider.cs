using Proj_pavik;

namespace UIComponent;

/// <summary>The data that a <see cref="DynamicList"/> shows.</summary>
public interface IDynamicListProvider
{
    /// <summary>The list that shows the data.</summary>
    DynamicList _dynamicList { get; set; }

    int GetListCount();
}
