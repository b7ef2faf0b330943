namespace Game.Events.Fair;

/// <summary>Announces the theme that has opened, and leads into it.</summary>
public sealed class UIActivityThemeSpecialRolePopUpPackageView : UIBaseView<UIActivityThemeSpecialRolePopUpPackageComponents>
{
    protected override void OnLoadedFunction() => Ui.Go.Clicked.Add(() =>
    {
        CloseSelf();
        ActivityThemeSystem.Enter(ActivityThemeSystem.Current);
    });

    protected override void RefreshLocalizationFunction()
    {
        var row = ActivityThemeSystem.Current.Row;
        Ui.Scene.Show(row, row.specialRoleID);
        Ui.Notice.TitleKey = row.entranceNameKey;
        Ui.Headline.Key = row.ted_title;
        Ui.Words.Key = row.ted_desc;
    }
}
