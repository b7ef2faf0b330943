namespace Game.Rewards;

/// <summary>Celebrates one thing that is not a drop, such as a find or the result of a merge.</summary>
public sealed class UIShowcaseView : UIBaseView<UIShowcaseComponents, UIShowcaseModel>
{
    private const string CloseHint = "点击空白处关闭面板key01";

    public static void Show(RewardLook look, string titleKey, string note, Action? onClose = null, string hintKey = CloseHint) =>
        UIManager.GetInstance().Open<UIShowcaseView>(new UIShowcaseModel(look, titleKey, note, hintKey, onClose));

    public override UIModel CreateSample() => new UIShowcaseModel(
        RewardLook.Of(new(DropContentItemType.Currency, GameConstants.CURRENCY_TYPE_DIAMOND, 1)), "remain_found", "", CloseHint);

    protected override void OnOpenFunction()
    {
        Ui.Panel.Play([Model.Look], secondsApart: 0);
        (Ui.Panel.Title.Key, Ui.Panel.Note.Text) = (Model.TitleKey, Model.Note);
        Ui.Panel.HintText.Key = Model.HintKey;
        Ui.Panel.Note.Active = Model.Note != "";
    }

    // A frame later, since it may show the next thing in this very view.
    protected override void OnCloseFunction()
    {
        if (Model.OnCloseCB is { } onClose)
        {
            SingletonManager.UserScope.After(0, onClose);
        }
    }
}
