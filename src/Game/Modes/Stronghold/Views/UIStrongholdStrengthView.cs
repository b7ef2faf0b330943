/*
 * Shows how long one boost still lasts, redrawn each second while the window is open, and offers a
 * video for more. The boost's Apply goes to the offer as a callback, so the tap itself extends
 * nothing.
 */
namespace Game.Modes.Stronghold;

/// <summary>One of the stronghold's boosts: how long it still lasts, and the offer of more.</summary>
public sealed class UIStrongholdStrengthView : UIBaseView<UIStrongholdStrengthComponents, UIStrongholdStrengthModel>
{
    private const float FullBarSeconds = 3 * TimeHelper.SecondsPerHour;

    public override UIModel CreateSample() => new UIStrongholdStrengthModel(StrongholdBoost.Expedite);

    protected override void OnLoadedFunction() =>
        Ui.Video.Clicked.Add(() => UIVideoPopupModel.Offer(Model.Boost.AdID, Localization.Format(Model.Boost.OfferKey), Model.Boost.Apply));

    protected override void OnOpenFunction() => OpenScope.EverySecond(RefreshLocalizationFunction);

    protected override void RefreshLocalizationFunction()
    {
        var boost = Model.Boost;
        Ui.Panel.TitleKey = boost.TitleKey;
        Ui.Description.Key = boost.DescriptionKey;
        Ui.Icon.Show(boost.Icon);
        Ui.Rays.Active = boost.SecondsLeft > 0;
        // The float constant keeps the fraction in this division: with the bar full at three
        // hours, 5400 seconds give 0.5.
        Ui.Bar.Value = boost.SecondsLeft / FullBarSeconds;
        Ui.Left.Text = TimeHelper.GeneralTimeFormat_3Parts(boost.SecondsLeft);
        Ui.Video.Active = boost.CanTopUp;
        Ui.Video.Show(boost.AdID, Localization.Format("部落广告弹窗按钮文字"));
    }
}
