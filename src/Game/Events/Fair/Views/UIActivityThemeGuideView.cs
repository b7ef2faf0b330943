namespace Game.Events.Fair;

/// <summary>Three lines that explain a theme on the first visit.</summary>
public sealed class UIActivityThemeGuideView : UIBaseView<UIActivityThemeGuideComponents>
{
    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(CloseSelf);

    protected override void OnOpenFunction() =>
        Ui.Scene.Show(ActivityThemeSystem.Current.Row, ActivityThemeSystem.Current.Row.basicRoleID);
}
