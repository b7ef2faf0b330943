/*
 * Shows the current theme's name, the words handed over in the model and, if the package row was
 * found, its backdrop and hero. The button closes the pop-up before entering the theme.
 */
namespace Game.Events.Fair;

/// <summary>Announces the theme that has opened, and leads into it.</summary>
public sealed class UIActivityThemeSpecialRolePopUpPackageView
    : UIBaseView<UIActivityThemeSpecialRolePopUpPackageComponents, UIActivityThemePopUpPackageModel>
{
    public override UIModel CreateSample()
    {
        var theme = ActivityThemeTableDatas.Foremost.Row;
        return new UIActivityThemePopUpPackageModel(theme.specialRolePackageID, theme.ted_title, theme.ted_desc);
    }

    protected override void OnLoadedFunction() => Ui.Go.Clicked.Add(() =>
    {
        CloseSelf();
        ActivityThemeSystem.Enter(ActivityThemeSystem.Current);
    });

    protected override void RefreshLocalizationFunction()
    {
        Ui.Panel.TitleKey = ActivityThemeSystem.Current.Row.entranceNameKey;
        Ui.Headline.Key = Model.TipsTitle;
        Ui.Words.Key = Model.TipsDesc;
        // An unknown package ID gives null here; the texts are still shown, while the backdrop and
        // the hero are left as they are.
        if (Model.TableData is { } package)
        {
            Ui.Backdrop.Show(package.backgroundRes);
            Ui.Host.ShowRole(package.roleID);
        }
    }
}
