/*
 * Lists the options as rows and opens other views from its buttons. Wire runs over the rows once
 * on loading, for the handlers and whatever stays the same; ShowOption runs over them in
 * RefreshLocalizationFunction for the current values. Volumes are kept by SoundManager and switch
 * values by SettingProxy or Screen, so the rows hold no copy, and ShowVolume reads both sources
 * back after a change.
 */
using static Game.Config.GameConstants;

namespace Game.Home;

/// <summary>The settings tab. Volumes and switches take effect at once.</summary>
public sealed class UISetting_OptionsPanelView : UIBaseView<UISetting_OptionsPanelComponents>
{
    private static readonly Option[] Options =
    [
        new(SETTING_TYPE_BGM, "ui-glyph-music", "设置背景音乐开关"),
        new(SETTING_TYPE_AMBIENT_SOUNDS, "ui-glyph-sound", "设置音效开关"),
        new(SETTING_TYPE_FULL_SCREEN, "ui-glyph-full-screen", "settings_full_screen", "settings_full_screen_hint"),
        new(SETTING_TYPE_SCREEN_SHAKE, "ui-glyph-shake", "设置震动开关", "settings_shake_hint"),
        new(SETTING_TYPE_POWER_SAVING_MODEL, "ui-glyph-moon", "设置小界面省电按钮", "settings_power_hint"),
    ];

    private static UIManager Views => UIManager.GetInstance();

    private static SoundManager Sound => SoundManager.GetInstance();

    protected override void OnLoadedFunction()
    {
        // Wire attaches handlers with Add, so a second run over the same rows would make them
        // react twice.
        Ui.Options.Show(Options, Wire);
        Ui.Language.Clicked.Add(() => Views.Open<UISettingLanguageView>());
        Ui.HelpDot.Watch(SettingSystem.GetInstance().RedPoint_GameTips);
        Ui.Help.Clicked.Add(OpenHelp);
        Ui.Contact.Clicked.Add(ContactMail.Open);
        Ui.Feedback.Clicked.Add(() => Views.Open<UIPlayerFeedbackView>());
        Ui.DeleteAccount.Clicked.Add(() => Views.Open<UIDeleteAccountView>());
        Ui.LogOut.Clicked.Add(AskToLogOut);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Options.Show(Options, ShowOption);
        // A running language that is not offered appears under the name of the first offered one.
        Ui.LanguageName.Text = UISettingModel_Language.GetTableDataByType(Localization.GetLanguageType()).LanguageContent;
        Ui.Version.Format("settings_version", GameVersion.GetInstance().CompleteFullVersion + (NetWorkHelper.ReviewFlag ? "_Review" : ""));
    }

    /// <summary>
    /// The log-out is handed over as a callback, so nothing is ended until the question calls it.
    /// </summary>
    private static void AskToLogOut() => UIInfoConfirmView.Ask(
        "退出登录", "settings_log_out_question", () => AccountSDKProxy.GetInstance().Logout(forBind: false), isDangerous: true);

    private static void Wire(UISetting_OptionsPanelComponents.Option row, Option option)
    {
        row.Root.Name = $"Option{option.Setting}";
        row.Icon.Show(option.Icon);
        row.Title.Key = option.TitleKey;
        row.Hint.Key = option.HintKey;
        // The hint and the volume exclude each other; the two rows with a volume have a null hint
        // key.
        row.Hint.Active = !option.HasVolume;
        row.Volume.Active = row.Percent.Active = option.HasVolume;
        row.Switch.Setting = option.Setting;
        // ShowVolume reads the stored setting for the grey of the slider, so it depends on the
        // switch having saved its new value by then.
        row.Switch.Clicked.Add(() => ShowVolume(row, option));
        row.Volume.Changed.Add(volume => SetVolume(row, option, volume));
        row.Volume.PointerUp.Add(_ => Views.PlayOneShot("coin"));
    }

    private static void ShowOption(UISetting_OptionsPanelComponents.Option row, Option option)
    {
        row.Switch.Refresh();
        ShowVolume(row, option);
    }

    private static void ShowVolume(UISetting_OptionsPanelComponents.Option row, Option option)
    {
        // Rows without a volume get the sound volume too, but their slider and percentage are
        // hidden.
        var volume = option.Setting == SETTING_TYPE_BGM ? Sound.musicVolume : Sound.soundVolume;
        // Set silently, because Changed leads to SetVolume, which comes back here.
        row.Volume.SetSilently(volume);
        row.Volume.Grey = !SettingProxy.GetInstance().GetSettingValue_bool(option.Setting);
        // A volume of 0.456 reads 46%. Exact halves go to the even number, so 0.125 reads 12%.
        row.Percent.Text = $"{MathF.Round(volume * 100)}%";
    }

    private static void SetVolume(UISetting_OptionsPanelComponents.Option row, Option option, float volume)
    {
        if (option.Setting == SETTING_TYPE_BGM)
        {
            Sound.musicVolume = volume;
        }
        else
        {
            Sound.soundVolume = volume;
        }

        // Brings the percentage in line with the volume that SoundManager now reports.
        ShowVolume(row, option);
    }

    private void OpenHelp()
    {
        Views.Open<UIGameHelpView>();
        // The flag also feeds the points of the settings tab and the portrait, so opening the help
        // can clear those as well.
        SettingSystem.GetInstance().HasSeenHelp = true;
        Ui.HelpDot.ActiveValue = false;
    }

    /// <summary>
    /// Setting identifies the stored value, names the row and decides whether it has a volume.
    /// </summary>
    private sealed record Option(int Setting, string Icon, string TitleKey, string? HintKey = null)
    {
        public bool HasVolume => Setting is SETTING_TYPE_BGM or SETTING_TYPE_AMBIENT_SOUNDS;
    }
}
