/*
 * Shows the buffs offered by an altar and lets the player take the selected one, or ask for other
 * buffs through an advert. The offer is kept by the run's proxy under the item's ID, so a refresh
 * asks for it by that ID and shows what comes back.
 */
namespace Game.Modes.Urban;

/// <summary>An altar's offer, of which the player takes one buff.</summary>
public sealed class UIUrbanChooseBuffView : UIBaseView<UIUrbanChooseBuffComponents, UIUrbanItemModel>
{
    private const int RedrawAdConfig = 361;

    private static int AdID => BaseConfig.Int(RedrawAdConfig);

    private static UrbanActivatingChapterProxy Run => UrbanActivatingChapterProxy.GetInstance();

    public override UIModel CreateSample() => UIUrbanItemModel.Sample(UrbanItemLogicType.ChooseBuff);

    protected override void OnLoadedFunction()
    {
        Ui.Choose.Clicked.Add(Choose);
        Ui.Redraw.Clicked.Add(() => UIVideoPopupModel.Offer(AdID, Localization.Format("广告二次确认key07"), () =>
        {
            Run.UseBuffAd();
            // The old offer goes before the refresh, which asks for an offer under the same ID
            // again.
            Run.ClearBuffToChoose(Model.Item.ID);
            RefreshLocalizationFunction();
        }));
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.List.Show(Run.TryCreateBuffToChoose(Model.Item.ID), "urban_buff_hint");
        Ui.Redraw.Active = Run.HasBuffAd();
        Ui.Redraw.Show(AdID, Localization.Format("广告大作战BUFF刷新按钮"));
    }

    private void Choose()
    {
        if (Ui.List.Selected is not { } buff || Model.Item.IsDead)
        {
            Ui.List.Refuse();
            return;
        }

        // The buff is stored and the offer cleared before Use, which kills the altar and so
        // removes it from the map.
        Run.AddBuff(buff.ID);
        Run.ClearBuffToChoose(Model.Item.ID);
        Model.Item.Use();
        CloseSelf();
    }
}
