namespace Game.UI;

/// <summary>What a view wants the shared top bar to show.</summary>
public sealed class UITopBarModel : UIModel
{
    /// <summary>The currencies in slot order; null keeps the slots as they are.</summary>
    public int[]? ShowTokenIDs { get; set; }

    public bool ShowPlayerHeadIcon { get; set; } = true;
    public int[] TokenIDs_ShowAddButton { get; set; } = [];
    public int[] TokenIDs_ShowMaxCount { get; set; } = [];

    /// <summary>Runs with the currency whose plus was tapped; without it the plus opens the lack pop-up.</summary>
    public Action<int>? OnClickAddButtonCallBack { get; set; }
}
