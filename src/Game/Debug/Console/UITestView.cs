/*
 * Shows the command list, runs the selected command and keeps a log of the answers. Offer fills
 * and sorts the list, and OnCommandChange then loads the hint and the stored parameters of the
 * selection. OnClickRun sends the typed text through Answer to the dispatcher and prints what
 * comes back. Preferences hold the order of use and the parameters per command name, so renaming a
 * command loses both.
 */
namespace Game.Debug;

/// <summary>The testers' console: a list of commands, a field for their parameters, and the answers. It begins hidden.</summary>
public sealed class UITestView : UIBaseView<UITestComponents>
{
    private const string PLAYER_PREFS_PREFIX = "console_command_";
    private const string PLAYER_PREFS_PARAMS = "console_command_params_";
    private const string LastUseKey = "console_command_last_use";
    private const string Separator = "<color=#7A5923>------------------------------------------</color>";

    private readonly ConsoleConfig _config = new();
    private readonly ConsoleCommandDispatcher _dispther = new();

    /// <summary>
    /// Relies on the options being names from the config and on the list never being empty;
    /// otherwise the index or the lookup fails.
    /// </summary>
    private ConsoleCommand Selected => _config.GetCommand(Ui.Command.Options[Ui.Command.Index])!;

    public void OnClickClose()
    {
        Ui.Console.Active = false;
        Ui.Handle.Active = true;
        // Selections and parameters are only set while the console is open; closing it flushes
        // them.
        Preferences.Flush();
    }

    public override void Dismiss() => OnClickClose();

    protected override void OnLoadedFunction()
    {
        Ui.Handle.Clicked.Add(Show);
        Ui.Run.Clicked.Add(OnClickRun);
        Ui.Help.Clicked.Add(OnClickHelp);
        Ui.Clear.Clicked.Add(() => Ui.Description.Text = "");
        Ui.Hide.Clicked.Add(OnClickClose);
        Ui.Search.Clicked.Add(OnClickSearch);
        Ui.SearchClear.Clicked.Add(OnClickSearchClear);
        Ui.Jump.Clicked.Add(() => Tutorial.GetInstance().SkipTutorial(true));
        Ui.OpenAll.Clicked.Add(OpenEverything);
        Ui.Skill.Clicked.Add(SkillGM);
        Ui.Zoom.Changed.Add(value => MSG_MANOR_GM.Post(value / Ui.Zoom.Max));
        Ui.Command.Changed.Add(_ => OnCommandChange());
        MSG_UI_GM_SHOW_TEXT.Listen(SingletonManager.GameScope, Print);
        // Comes last, because it already selects a command and fills the hint and the parameters.
        Offer(_config.GetOptionData());
    }

    private static void OpenEverything()
    {
        SystemManagement.GetInstance().OpenSystemByGM("");
        // Saves after the systems were opened, so that the save is made from the new state.
        RTSManager.GetInstance().SaveToServer();
    }

    private void Show()
    {
        Ui.Console.Active = true;
        Ui.Handle.Active = false;
    }

    private void Offer(List<string> names)
    {
        names.Sort(Comparision);
        Ui.Command.Options = names;
        // The selection is set silently, so OnCommandChange is called by hand to refresh the hint
        // and the parameters, even if the index was already 0.
        Ui.Command.SetSilently(0);
        OnCommandChange();
    }

    // The last used first, then as they are numbered.
    private int Comparision(string a, string b)
    {
        // Comparing b with a puts the higher stamp first: 8 comes before 5. Commands never
        // selected have 0 and fall back to the order of CommandType.
        var byUse = Preferences.GetInt(PLAYER_PREFS_PREFIX + b).CompareTo(Preferences.GetInt(PLAYER_PREFS_PREFIX + a));
        return byUse != 0 ? byUse : _config.GetCommand(a)!.type.CompareTo(_config.GetCommand(b)!.type);
    }

    private void OnCommandChange()
    {
        var command = Selected;
        // A running counter serves as the time of use: if the last stamp was 7, this command gets
        // 8. Selecting counts as use, without a run, and so does the selection that Offer makes.
        var use = Preferences.GetInt(LastUseKey) + 1;
        Preferences.SetInt(LastUseKey, use);
        Preferences.SetInt(PLAYER_PREFS_PREFIX + command.name, use);
        Ui.Hint.Text = _config.GetHint(command);
        Ui.Parameters.Value = Preferences.GetString(PLAYER_PREFS_PARAMS + command.name);
    }

    private void OnClickRun()
    {
        var (command, typed) = (Selected, Ui.Parameters.Value);
        Print($"⊙命令：<color=#7A5923>{command.type}</color>");
        Print($"⊙参数：<color=#7A5923>{typed}</color>");
        // The answer is computed before this line is appended, so texts that arrive through
        // MSG_UI_GM_SHOW_TEXT during the run appear above it.
        Print($"⊙输出：<color=#7A5923>{Answer(command, typed)}</color>");
        Print(Separator);
    }

    // Only parameters that worked are offered again.
    private string Answer(ConsoleCommand command, string typed)
    {
        try
        {
            var answer = _dispther.Dispatch(command, typed, this);
            // Skipped when Dispatch throws, which leaves the previously stored parameters in
            // place.
            Preferences.SetString(PLAYER_PREFS_PARAMS + command.name, typed);
            return answer;
        }
        catch (Exception exception)
        {
            // A tester may call anything at any time, for example a unit's command while no level runs.
            Log.Warning($"The console command {command.type} failed: {exception}");
            // The messages of CommandRun about missing or malformed parameters reach the tester
            // this way.
            return exception.Message;
        }
    }

    private void OnClickHelp()
    {
        Print(_config.GetHelp(Selected));
        Print(Separator);
    }

    // Any of the typed characters will do.
    private void OnClickSearch()
    {
        var wanted = Ui.SearchInput.Value.ToLowerInvariant();
        // Typing "ab" finds names with an a or a b, in either case. An empty search matches
        // nothing.
        var found = _config.GetOptionData().FindAll(name => name.ToLowerInvariant().AsSpan().ContainsAny(wanted));
        // Without a match the old list stays, since Selected needs at least one option.
        if (found.Count > 0)
        {
            Offer(found);
        }
    }

    private void OnClickSearchClear()
    {
        Ui.SearchInput.Value = "";
        Offer(_config.GetOptionData());
    }

    private void SkillGM()
    {
        GameConstants.Debug_SKill = !GameConstants.Debug_SKill;
        // Only switching on opens the skill view and hides the console; switching off changes the
        // flag alone.
        if (GameConstants.Debug_SKill)
        {
            UIManager.GetInstance().Open<UIGMSkillView>();
            OnClickClose();
        }
    }

    private void Print(string text) => Ui.Description.Text += text + "\n";
}
