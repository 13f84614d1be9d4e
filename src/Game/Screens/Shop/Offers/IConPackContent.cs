namespace Proj_pavik;

/// <summary>Shows one condition pack in the window of its group.</summary>
public interface IConPackContent
{
    void SetData(LTConditionReward row);

    void RefreshItem();
}
