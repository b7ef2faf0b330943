/*
 * Shows what is going on in the lower screen while a level runs, with Model.Level.levelType
 * deciding which parts appear. OnOpenFunction sets those parts, resets the typing and listens for
 * the end of the level; RefreshLocalizationFunction then fills in either the farewell or the
 * dungeon texts. UpdateFunction types the farewell's story, and ShowWaysOut switches the buttons
 * between waiting and won. GoOn and Retreat both ask HasReadFarewell first, so a tap may finish
 * the text instead of leaving.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.Dungeons;

/// <summary>Covers the lower screen in a dungeon, in the skill test, and in the farewell to a land.</summary>
public sealed class UIDungeonRunningView : UIBaseView<UIDungeonRunningComponents, UIDungeonRunningModel>
{
    private const float LettersPerSecond = 15;

    /// <summary>
    /// Kept as a fraction because a frame adds less than a letter: at 60 frames a second it grows
    /// by 0.25, so a new letter appears on every fourth frame.
    /// </summary>
    private float _typed;

    public override bool CanBeDismissed => false;

    private int LevelType => Model.Level.levelType;

    /// <summary>A raid shows the way through it and who is left of the team.</summary>
    private bool IsRaid => LevelType == LEVEL_TYPE_ASSAULTSLIME;

    private TextBlock Farewell => Ui.Story.Block;

    private static AssaultDungeonProxy Run => AssaultDungeonProxy.GetInstance();

    /// <summary>
    /// Has lasting effects: it replaces the run's team with the first roles of the table, up to
    /// MaxRoleCount, and saves it, so that the sample raid has members to show.
    /// </summary>
    public override UIModel CreateSample()
    {
        Run.UIRoleIDs.Clear();
        Run.UIRoleIDs.AddRange(RoleTableDatas.GetInstance().RoleIDs.Take(AssaultDungeonProxy.MaxRoleCount));
        Run.SaveToRts();
        return new UIDungeonRunningModel(LevelTableDataCenter.GetInstance().GetFirstLevelWithLevelType(LEVEL_TYPE_ASSAULTSLIME)!);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Exit.Clicked.Add(Retreat);
        Ui.Next.Clicked.Add(GoOn);
    }

    protected override void OnOpenFunction()
    {
        MSG_UI_SWITCH_MIAN_ALL_TOOGLE_OFF.Post();
        UIDungeonView.ShowKeyClock(Ui.Clock);
        // Must be set before ShowWaysOut below, which reads this flag, as
        // RefreshLocalizationFunction does later.
        Ui.Farewell.Active = LevelType == LEVEL_TYPE_ANNIHILATION;
        Ui.Gate.Active = !Ui.Farewell.Active;
        Ui.Steps.Active = IsRaid;
        Ui.Partners.Active = Ui.Describe.Active = !IsRaid;
        // A level type without a DungeonType row, such as the skill test, gets neither the key
        // clock nor the introduction.
        Ui.Clock.Active = Ui.Introduce.Active = Rows<DungeonType>.Find(LevelType) != null;
        ShowWaysOut(Model.IsWon);
        (_typed, Farewell.VisibleCharacters, Ui.Story.Text) = (0, 0, "");

        // Leaving during the victory show would throw the win away.
        MSG_EPISODE_JUDGE.Listen(OpenScope, (_, _) => Ui.Exit.Interactable = false);
        // ShowWaysOut also makes Exit tappable again, which undoes the lock set by the judgement
        // above.
        MSG_ANNIHILATION_FINISH.Listen(OpenScope, () => ShowWaysOut(isWon: true));
        Run.MemberFell.Add(OpenScope, ShowTeam);
    }

    protected override void RefreshLocalizationFunction()
    {
        if (Ui.Farewell.Active)
        {
            var land = AnnihilationCache.GetInstance().ChangeLandTaskData.Current;
            Ui.Title.Key = LevelCatalogue.Lands.GetTitle(land);
            Ui.Medal.Show(LevelCatalogue.Lands.GetWorldMapTableData(land)?.chapterBadge);
            Ui.Story.Text = Localization.Format(LevelCatalogue.Lands.GetTransitionsDesc(land));
            // The farewell takes its title and text from the land, so the dungeon lookups below
            // are skipped.
            return;
        }

        var type = Rows<DungeonType>.Find(LevelType);
        // Without a row the texts of the skill test stand in, and the poster is hidden.
        Ui.Title.Key = type?.Name ?? "level_skill_test";
        Ui.Describe.Key = type?.Describe ?? "level_skill_test_line";
        Ui.Poster.Active = type != null;
        if (type != null)
        {
            Ui.Poster.Show(type, type.UIDecorate02, type.UIDecorate01);
        }

        Ui.Steps.Show(Run.GetCompletedProgressID());
        ShowTeam();
    }

    protected override void UpdateFunction(float deltaTime)
    {
        if (_typed < Farewell.Characters)
        {
            TypeUpTo(_typed + (deltaTime * LettersPerSecond));
        }
    }

    /// <summary>
    /// Before the win the farewell offers no way out, just the busy sign, while other levels keep
    /// Exit. After the win Next and Exit both show.
    /// </summary>
    private void ShowWaysOut(bool isWon)
    {
        (Ui.Next.Active, Ui.Busy.Active) = (isWon, !isWon);
        (Ui.Exit.Active, Ui.Exit.Interactable) = (isWon || !Ui.Farewell.Active, true);
    }

    private void TypeUpTo(float letters)
    {
        // The cap keeps a long frame from running past the end; the cast below rounds down, so a
        // letter shows once it is fully counted.
        _typed = Math.Min(letters, Farewell.Characters);
        Farewell.VisibleCharacters = (int)_typed;
    }

    /// <summary>
    /// Outside a raid an empty list is passed, so the row never shows a team left over in the run's
    /// data.
    /// </summary>
    private void ShowTeam() => Ui.Members.Show(IsRaid ? [.. Run.Data.TeamMembers] : new List<RTSMember>(), (place, member) =>
    {
        place.Root.ShowRole(member.ID);
        place.Root.Color = member.IsDead ? Theme.ColorOf("locked") : Color.White;
    });

    /// <summary>A tap during the farewell's words only shows the rest of them.</summary>
    private bool HasReadFarewell()
    {
        // Judged before TypeUpTo completes the text. With 120 letters and 45 typed, the first tap
        // answers false and shows the rest, and the second answers true.
        var hasRead = _typed >= Farewell.Characters;
        TypeUpTo(Farewell.Characters);
        return hasRead;
    }

    private void GoOn()
    {
        if (HasReadFarewell())
        {
            // Both buttons go before the land is left, so a second tap cannot call LeaveLand
            // again.
            Ui.Next.Active = Ui.Exit.Active = false;
            WorldJourney.GetInstance().LeaveLand();
        }
    }

    private void Retreat()
    {
        if (!HasReadFarewell())
        {
            return;
        }

        // Held in a local because the settlement below needs the level after the view has closed.
        var level = Model.Level;
        CloseSelf();
        MSG_LEVEL_TRY_EXIT.Post();
        // A dungeon is settled as a retreat and a farewell leaves the land; the skill test matches
        // neither branch and just exits.
        if (Rows<DungeonType>.Find(level.levelType) != null)
        {
            DungeonSettlementHelper.SettleAndOffer(level, DungeonSettlementResult.Retreated);
        }
        else if (level.levelType == LEVEL_TYPE_ANNIHILATION)
        {
            WorldJourney.GetInstance().LeaveLand();
        }
    }
}
