namespace Game.UI;

public static partial class UICommonTools
{
    public static string GetItemName(DropResultItem item) => RewardLook.Of(item).Name;

    /// <summary>Shows rewards that have been granted, one by one.</summary>
    public static void ShowRewards(DropResult granted, Action? onClose = null) =>
        UIManager.GetInstance()
            .Open<UIInfoDropRewardView>(new UIInfoDropRewardModel(granted) { IsPlayAnimation = true, OnCloseCB = onClose });

    /// <summary>Says of which currency the player has too little.</summary>
    public static void ShowShortage(int currencyID) =>
        ShowTips("lack_title", Localization.Format(CurrencyHelper.GetCurrencyNameKey(currencyID)));

    /// <summary>Shows a role's figure; an id without a row shows nothing.</summary>
    public static void ShowRole(this FigureView view, int roleId) =>
        view.Figure = TableDatas.TryGetRow("lead", roleId, out var row) ? row.Text("Spine") : "";
}
