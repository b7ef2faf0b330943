/*
 * Shows the cards of a bag in a bubble at the tapped point, with the scroller sized to the rows
 * they fill.
 */
namespace Game.Rewards;

/// <summary>Shows what a bag holds; each card opens its own tips on top.</summary>
public sealed class UIMultiItemTipsView : UIBaseView<UIMultiItemTipsComponents, UIMultiItemTipsModel>
{
    private const float MostRows = 2.4f;

    public override UIModel CreateSample() => new UIMultiItemTipsModel("7日任务宝箱奖励标题", SampleRewards.Create().Items, new Vector2(800, 1200));

    protected override void RefreshLocalizationFunction()
    {
        UIHelper.SetText(Ui.Title, Localization.Format(Model.nameKey));
        Ui.Contents.Show(Model.itemDatas);
        // The float keeps the division from truncating: 7 items in 3 columns make 3 rows, clamped
        // to 2.4, which also turns scrolling on below. An empty bag still gets one row.
        var rows = Math.Clamp(MathF.Ceiling(Model.itemDatas.Count / (float)Ui.Contents.Columns), 1, MostRows);
        Ui.Scroller.Height = rows * (Ui.Contents.Cell.Y + Ui.Contents.Gap.Y);
        Ui.Scroller.Interactable = rows >= MostRows;
        Ui.Scroller.Offset = Vector2.Zero;
        Ui.Bubble.PointAt(Model.PositionOnScreen);
    }
}
