/*
 * Marks one language in _picked and applies it only in Dismiss. Opening sizes the panel, marks the
 * running language and fills the list; each tap goes through SelectLanguage_UI, which moves the
 * mark and fills the list again.
 */
namespace Game.Home;

/// <summary>The list of languages. A pick is only marked, and takes effect when the list closes.</summary>
public sealed class UISettingLanguageView : UIBaseView<UISettingLanguageComponents>
{
    private const int RowHeight = 130;
    private const int FrameHeight = 204;
    private const int LowestHeight = 500;
    private const int GreatestHeight = 1660;
    private const int RowsBeforeScrolling = 10;
    private const float PickedOutline = 4;

    private string _picked = "";

    private static SettingProxy Settings => SettingProxy.GetInstance();

    /// <summary>
    /// Three languages need 3 * 130 + 204 = 594. Two would give 464 and are raised to 500; twelve
    /// would give 1764 and are held at 1660.
    /// </summary>
    public static int CalculateRectSize(int languages) => Math.Clamp(languages * RowHeight + FrameHeight, LowestHeight, GreatestHeight);

    public override void Dismiss()
    {
        CloseSelf();
        // An unchanged pick is neither stored nor applied again. The comparison is by
        // abbreviation, the form in which the setting is kept.
        if (_picked != Settings.SettingLanguage)
        {
            Settings.SettingLanguage = _picked;
            Localization.SetLanguage(_picked);
        }
    }

    protected override void OnOpenFunction()
    {
        var count = UISettingModel_Language.TableDatasList.Count;
        Ui.Panel.Height = CalculateRectSize(count);
        // Up to ten rows make at most 1504, which fits below the greatest height, so the list need
        // not scroll.
        Ui.List.Interactable = count > RowsBeforeScrolling;
        SelectLanguage_UI(LocalizationHelper.LanguageTypeFormat(Localization.GetLanguageType()));
    }

    private void SelectLanguage_UI(string abbreviation)
    {
        _picked = abbreviation;
        // The whole list is shown again, because the row that loses the mark has to change along
        // with the one that gains it.
        Ui.Languages.Show(UISettingModel_Language.TableDatasList, ShowLanguage);
    }

    private void ShowLanguage(UISettingLanguageComponents.Choice choice, Collector language)
    {
        var isPicked = language.Abbreviation == _picked;
        choice.Root.Name = "Language" + language.Abbreviation;
        choice.Root.Show(isPicked ? "ui-btn-secondary" : "ui-card");
        choice.Root.Clicked.Set(() => SelectLanguage_UI(language.Abbreviation));
        choice.Tick.Active = isPicked;
        choice.Title.Text = language.LanguageContent;
        choice.Title.Color = Theme.ColorOf(isPicked ? "white" : "ink-house");
        choice.Title.Outline = isPicked ? PickedOutline : 0;
    }
}
