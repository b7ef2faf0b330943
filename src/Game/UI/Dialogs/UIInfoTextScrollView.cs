/*
 * Shows a long text in a scrolling window. The static Fill does the layout from plain arguments,
 * so that another view with the same components can use it with its own height limit.
 */
namespace Game.UI;

public sealed class UIInfoTextScrollView : UIBaseView<UIInfoTextScrollComponents, UIInfoTextScrollModel>
{
    private const float TallestText = 1000;

    public static void Show(string titleKey, string contentKey) => UIManager.GetInstance()
        .Open<UIInfoTextScrollView>(new UIInfoTextScrollModel { TitleKey = titleKey, ContentKey = contentKey });

    public override UIModel CreateSample() => new UIInfoTextScrollModel { ContentKey = "退出登录提示" };

    /// <summary>Shows a text from its beginning, in a window that is no taller than the text needs.</summary>
    internal static void Fill(UIInfoTextScrollComponents ui, string titleKey, string contentKey, float tallestText)
    {
        ui.Panel.Title.Format(titleKey);
        ui.Content.Format(contentKey);
        // Must follow the formatting of the content, whose size it reads: 300 of text with 40 of
        // padding gives 340, while 1200 of text stops at tallestText.
        ui.Scroller.Height = Math.Min(tallestText, ui.Content.Size.Y + ui.Scroller.Padding.Vertical);
        ui.Scroller.Offset = Vector2.Zero;
    }

    protected override void RefreshLocalizationFunction() => Fill(Ui, Model.TitleKey, Model.ContentKey, TallestText);
}
