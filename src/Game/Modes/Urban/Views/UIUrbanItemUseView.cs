/*
 * Fills its texts and pictures from the item's config row and passes the player's choice on to the
 * item. Both buttons meet in Use, which closes the view and lets the item do the work, doubled or
 * not.
 */
namespace Game.Modes.Urban;

/// <summary>Introduces a map item and lets the player use it; a treasure can be looked into first, and doubled.</summary>
public sealed class UIUrbanItemUseView : UIBaseView<UIUrbanItemUseComponents, UIUrbanItemModel>
{
    private const int DoubleAdConfig = 360;

    private static int AdID => BaseConfig.Int(DoubleAdConfig);

    public override UIModel CreateSample() => UIUrbanItemModel.Sample(UrbanItemLogicType.BigTreasure);

    protected override void OnLoadedFunction()
    {
        Ui.Use.Clicked.Add(() => Use(isDoubled: false));
        // The doubled use is only the callback of the video offer, so declining leaves the item
        // unused and the view open.
        Ui.Double.Clicked.Add(() => UIVideoPopupModel.Offer(AdID, Localization.Format("广告二次确认key08"), () => Use(isDoubled: true)));
        Ui.Preview.Clicked.Add(() => UITipsHelper.DisplayTips(
            UITipsType.DropBag_Posible, UrbanItemLogicTreasure.GetDropID(Model.Item), "奖励预览奖励标题文字", Ui.Preview.Position));
    }

    protected override void OnOpenFunction() => Ui.Icon.PopIn(0.4f, delay: 0.08f);

    protected override void RefreshLocalizationFunction()
    {
        var item = Model.Item.Config;
        (Ui.Panel.Title.Key, Ui.Story.Key, Ui.Effect.Key, Ui.Use.Key) = (item.ItemName, item.ItemKey, item.ItemKey2, item.ItemButton);
        Ui.Icon.Show(item.ItemIcon);
        Ui.Ground.Show($"urban-{Rows<UrbanChapterItem>.Get(Model.Item.Map.ChapterID).WarMapRes}-street");
        // Items other than treasures have neither a drop to preview nor one to double, which
        // leaves them the plain button.
        Ui.Double.Active = Ui.Preview.Active = Model.Item.IsTreasure;
        Ui.Double.Show(AdID, Localization.Format("广告大作战宝箱双倍按钮"));
    }

    private void Use(bool isDoubled)
    {
        // Fetched before closing, so that the use does not depend on the model of a closed view.
        var item = Model.Item;
        CloseSelf();
        item.Use(isDoubled);
    }
}
