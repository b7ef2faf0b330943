namespace Game.Events.Fair;

/// <summary>Explains learning in three lines.</summary>
public sealed class UIActivityThemeLearnHelpView : UIBaseView<UIActivityThemeLearnHelpComponents>
{
    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(CloseSelf);
}
