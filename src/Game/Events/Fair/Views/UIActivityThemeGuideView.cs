namespace Game.Events.Fair;

/// <summary>Three lines that explain a theme on the first visit.</summary>
public sealed class UIActivityThemeGuideView : UIBaseView<UIActivityThemeGuideComponents>
{
    private static readonly (string Icon, string TextKey)[] Lines =
        [("icon-cur-theme-gold", "周期活动引导帮助1"), ("icon-cur-theme-draw", "周期活动引导帮助2"), ("icon-ft-ranks", "周期活动引导帮助3")];

    protected override void OnLoadedFunction()
    {
        Ui.Confirm.Clicked.Add(CloseSelf);
        Ui.Lines.Show(Lines, (view, line) =>
        {
            view.Icon.Show(line.Icon);
            view.Words.Key = line.TextKey;
        });
    }

    protected override void OnOpenFunction()
    {
        Ui.Scene.Show(ActivityThemeSystem.Current.Row, ActivityThemeSystem.Current.Row.basicRoleID);
    }
}
