namespace Proj_pavik;

/// <summary>Writes how much the player has of what something costs: "3/5", and in the colour of alarm while it is too little.</summary>
public static class HeldCount
{
    public static string Write(UserItemData cost)
    {
        var held = UserItemControl.I.GetItemNum(cost.ID);
        return held < cost.Num ? $"<color=#FF8A9C>{held}</color>/{cost.Num}" : $"{held}/{cost.Num}";
    }
}
