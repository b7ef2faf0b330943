using Notice;

namespace Game.Net;

/// <summary>Shows the login announcement.</summary>
public sealed class UINoticeView : UIBaseView<UINoticeComponents>
{
    protected override void RefreshLocalizationFunction()
    {
        Ui.Headline.Text = NoticeProxy.GetInstance().GetTitle().Trim();
        Ui.Content.Text = NoticeProxy.GetInstance().GetContent().Trim();
    }
}
