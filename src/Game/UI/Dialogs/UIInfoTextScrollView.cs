namespace Game.UI;

public sealed class UIInfoTextScrollView : UIBaseView<UIInfoTextScrollComponents, UIInfoTextScrollModel>
{
    private const float TallestText = 1000;

    public static void Show(string contentKey) =>
        UIManager.GetInstance().Open<UIInfoTextScrollView>(new UIInfoTextScrollModel { ContentKey = contentKey });

    public override UIModel CreateSample() => new UIInfoTextScrollModel { ContentKey = "退出登录提示" };

    protected override void RefreshLocalizationFunction()
    {
        Ui.Panel.Title.Format(Model.TitleKey);
        Ui.Content.Format(Model.ContentKey);
        Ui.Scroller.Height = Math.Min(TallestText, Ui.Content.Size.Y + Ui.Scroller.Padding.Vertical);
        Ui.Scroller.Offset = Vector2.Zero;
    }
}
