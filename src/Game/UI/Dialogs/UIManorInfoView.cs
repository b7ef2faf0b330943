namespace Game.UI;

/// <summary>The rules of the modes in which players compete. A text that is taller than its place scrolls.</summary>
public sealed class UIManorInfoView : UIBaseView<UIInfoTextScrollComponents, UIManorInfoModel>
{
    public static void Show(string title, string content, float height = 1000) =>
        UIManager.GetInstance().Open<UIManorInfoView>(new UIManorInfoModel(title, content, height));

    public override UIModel CreateSample() => new UIManorInfoModel("common_help", "退出登录提示");

    protected override void RefreshLocalizationFunction() =>
        UIInfoTextScrollView.Fill(Ui, Model.Title, Model.Content, Model.BgHeight);
}
