namespace Game.Roles;

/// <summary>Lies over the lower screen while a mode's heroes fight in turn, and offers the way out.</summary>
public abstract class UITeamRunningView : UIBaseView<UITeamRunningComponents>
{
    public override bool CanBeDismissed => false;

    /// <summary>A fight goes on to its settlement, whatever ends meanwhile.</summary>
    protected override long CurrentRun => EventRun.Always;

    protected abstract IReadOnlyList<int> Team { get; }

    /// <summary>The team as it went into this fight; a mode may strike the fallen from its own list.</summary>
    protected IReadOnlyList<int> Fighters { get; private set; } = [];

    protected virtual bool AsksBeforeLeaving => false;

    protected virtual string LeaveWarningKey => "战斗退出提示内容";

    /// <summary>Whether leaving is a defeat, which the player is told.</summary>
    protected virtual bool LosesByLeaving => true;

    /// <summary>Whether the mode is fought by the current hero alone.</summary>
    protected virtual bool IsSolo => false;

    protected virtual bool ShowsNames => false;

    protected virtual string EmptyNote => "";

    /// <summary>The line under the hero at a place of the team.</summary>
    protected virtual string NoteOf(int place)
    {
        var level = UIHelper.FormatLevel(RoleCardState.Of(Fighters[place]).Level);
        return ShowsNames ? $"{RoleTexts.Name(Fighters[place])}\n{level}" : level;
    }

    protected abstract void GiveUp();

    protected override void OnLoadedFunction() => Ui.Team.Exit.Clicked.Add(OnClickExit);

    protected override void OnOpenFunction()
    {
        Fighters = [.. Team];
        Ui.Team.Follow(OpenScope, Fighters, NoteOf, EmptyNote, IsSolo ? 1 : TeamRunPanel.MostPlaces);
    }

    private void OnClickExit()
    {
        if (AsksBeforeLeaving)
        {
            UIInfoConfirmView.Ask("战斗退出提示标题", LeaveWarningKey, Leave, isDangerous: true);
            return;
        }

        Leave();
    }

    private void Leave()
    {
        // The fight may have been judged while the question stood.
        if (IsOpen && Ui.Team.Exit.Interactable)
        {
            if (LosesByLeaving)
            {
                UICommonTools.ShowTips("战斗失败文字");
            }

            GiveUp();
        }
    }
}
