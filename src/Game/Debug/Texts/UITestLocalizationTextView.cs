/*
 * Shows, for the language chosen in the dropdown, the texts whose ids lie in a typed range, or
 * updates the character files and shows the outcome. Each of the two buttons makes its own pane
 * visible and hides the other. Both work on one model, which is built when it is first needed, and
 * both report through SetTips, whose timer is tied to the view's open scope.
 */
namespace Game.Debug;

/// <summary>Lists the texts of a language by their ids, and writes the files of the characters that they use.</summary>
public sealed class UITestLocalizationTextView : UIBaseView<UITestLocalizationTextComponents>
{
    /// <summary>
    /// A five-character tip such as the one after a refresh gets 5 * 0.6 = 3 seconds.
    /// </summary>
    private const float TipSecondsPerCharacter = 0.6f;

    private readonly Lazy<UITestLocalizationTextModel> _texts = new(() => new UITestLocalizationTextModel());
    private readonly Scope _tip = new();

    /// <summary>
    /// The dropdown index is used directly as an index into TableDatasList, so the options must
    /// keep that list's order and length.
    /// </summary>
    private LanguageType CurrentLanguageType =>
        LocalizationHelper.Convert2LanguageType(UISettingModel_Language.TableDatasList[Ui.Language.Index].Abbreviation);

    protected override void OnLoadedFunction()
    {
        Ui.Refresh.Clicked.Add(OnRefreshButtonClick);
        Ui.OutPut.Clicked.Add(OutPutExceptionalCharacters);
        Ui.OutputType.Options = ["更新全部语言", "更新当前语言"];
    }

    protected override void OnOpenFunction()
    {
        OpenScope.Add(_tip);
        Ui.Language.Options = [.. UISettingModel_Language.TableDatasList.Select(language => language.LanguageContent)];
        Ui.Language.SetSilently(0);
    }

    private void OnRefreshButtonClick()
    {
        if (!int.TryParse(Ui.From.Value, out var from))
        {
            SetTips("请输入 想要查看多语言文本的 开始ID 与 结束ID！");
            return;
        }

        // Without a readable end id the range shrinks to the start id: "100" and an empty end
        // lists text 100 alone. Both ends are included.
        var to = int.TryParse(Ui.To.Value, out var last) ? last : from;
        var found = _texts.Value.TextsOf(CurrentLanguageType).Where(text => text.id >= from && text.id <= to).ToList();
        (Ui.List.Active, Ui.Output.Active) = (true, false);
        Ui.List.Show(found, static (UITestLocalizationTextComponents.Line line, UITestLocalizationTextTableData text) =>
            (line.Id.Text, line.Key.Text, line.Value.Text) = ($"{text.id}", text.key, text.value), isResetPos: true);
        SetTips("刷新结束！");
    }

    private void OutPutExceptionalCharacters()
    {
        (Ui.List.Active, Ui.Output.Active) = (false, true);
        try
        {
            var files = new CharacterFiles(_texts.Value);
            // Index 0 is the first option set in OnLoadedFunction, the one for all languages;
            // reordering the options changes what this runs.
            Ui.OutputText.Text = Ui.OutputType.Index == 0 ? files.UpdateAllFiles() : files.UpdateFile(CurrentLanguageType, out _);
            SetTips("处理结束，输出结果！");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Ui.OutputText.Text = "出现异常！\n" + error.Message;
        }
    }

    private void SetTips(string text)
    {
        Ui.Tips.Text = text;
        // Drops the reset still pending from an earlier tip, which would otherwise wipe the new
        // one too soon.
        _tip.Dispose();
        _tip.After(TimeHelper.ConvertFloatToLongForMillisecond(text.Length * TipSecondsPerCharacter), () => Ui.Tips.Text = "提示...");
    }
}
