/*
 * Puts a question with a price to the player and reports only consent, through the model's
 * OnConfirm. The handlers read Model when tapped, not when attached, and a refresh every second
 * keeps a changing price current.
 */
namespace Game.Rewards;

/// <summary>Asks before something is paid for.</summary>
public sealed class UISpendView : UIBaseView<UISpendComponents, UISpendModel>
{
    public override UIModel CreateSample() => new UISpendModel("退出登录标题", Localization.Format("退出登录提示"))
    {
        Currency = GameConstants.CURRENCY_TYPE_BLUE_DIAMOND,
        Price = static () => 20,
        CanBeQuiet = true,
    };

    protected override void OnLoadedFunction()
    {
        Ui.Cancel.Clicked.Add(CloseSelf);
        Ui.Confirm.Buys(() =>
        {
            // Both are read before the view closes, and the callback runs after it, so it can open
            // another window. Without CanBeQuiet the answer is false.
            var (onConfirm, isQuiet) = (Model.OnConfirm, Model.CanBeQuiet && Ui.Quiet.IsOn);
            CloseSelf();
            onConfirm(isQuiet);
        });
    }

    protected override void OnOpenFunction()
    {
        Ui.Quiet.SetSilently(false);
        OpenScope.EverySecond(RefreshLocalizationFunction);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Panel.Title.Key = Model.TitleKey;
        Ui.Question.Text = Model.Question;
        Ui.QuietLine.Active = Model.CanBeQuiet;
        Ui.Confirm.NeedsMoney = Model.NeedsMoney;
        Ui.Confirm.Show(Model.Currency, Model.Price());
    }
}
