/*
 * Offers the tags of the current step and moves the run on. A click on a card writes a tentative
 * pick into the run, so the entry lists show it at once. Enter then goes to the fight or, in quick
 * farm, counts the step without one and deals the next cards. Redraw replaces the current tags,
 * and leaving after the warning settles the run. RefreshLocalizationFunction draws from the run
 * and the flags here, so it has to follow each change to them.
 */
namespace Game.Modes.Dungeons;

/// <summary>Between the fights of an assault: the way up, step by step, and what has been picked so far.</summary>
public sealed class UIAssaultDungeonChooseTagView : UIBaseView<UIAssaultDungeonChooseTagComponents, UIAssaultDungeonChooseTagModel>
{
    private const int RefreshAd = 506;
    private const float FlightSeconds = 1;
    private const float TurnSeconds = 0.28f;
    private const float TurnDelay = 0.12f;
    private const float FaceHeight = 214;
    private const float WordlessFaceHeight = 346;

    /// <summary>
    /// Whether a card was picked since the cards were last dealt. Enter needs it, so a pick that
    /// the run still holds from before is not enough.
    /// </summary>
    private bool _isSelected;
    /// <summary>
    /// Keeps the hint on the cards of step 1 until one of them is clicked.
    /// </summary>
    private bool _canShowFirstEnter;
    /// <summary>
    /// Set when cards are dealt and cleared by the first drawing of the current step, so that later
    /// refreshes don't turn the cards over again.
    /// </summary>
    private bool _canShowEnterAni;

    private static AssaultDungeonProxy Run => AssaultDungeonProxy.GetInstance();
    private static UIManager Views => UIManager.GetInstance();

    /// <summary>Whether the screen lies over the won fight of an assault, which then stays in sight.</summary>
    private static bool InAssault => Battlefield.Level?.LevelType == GameConstants.LEVEL_TYPE_ASSAULTSLIME;

    /// <summary>
    /// Replaces the run at hand with a quick farm run at level 1 whose first step is done, so the
    /// sample has a finished step, a current one and steps ahead.
    /// </summary>
    public override UIModel CreateSample()
    {
        Run.UIRoleIDs.Clear();
        Run.UIRoleIDs.Add(RoleProxy.GetInstance().CurrentRoleID);
        Run.SaveToRts();
        Run.StopDungeon();
        Run.SetLevel(1);
        Run.StartDungeon(isQuicklyFarm: true);
        TryAddTempSeleted(1, 0);
        Run.AddCompletedProgress();
        return new UIAssaultDungeonChooseTagModel();
    }

    public override void Dismiss() => Views.Open<UIInfoView>(new UIInfoModel
    {
        TitleKey = "UIKey_Dungeon4_Fight_EscapeWarning",
        ContentKey = "UIKey_Dungeon4_Fight_EscapeMsg",
        BtnKey = "UIKey_Dungeon4_Fight_Runaway",
        IsDangerous = true,
        OnClickBtn = OnComfirmExit,
    });

    protected override void OnLoadedFunction()
    {
        Ui.Enter.Clicked.Add(OnClickEnter);
        Ui.Redraw.Clicked.Add(OnClickAd);
        Ui.FreeRedraw.Clicked.Add(Redraw);
    }

    protected override void OnOpenFunction()
    {
        Pause();
        MSG_HIDE_FLOATAGE.Post();
        (_isSelected, _canShowFirstEnter, Ui.Flyer.Active) = (false, true, false);
        Ui.Background.Active = !InAssault;
        ShowNewCards(glides: false);
        if (Run.GetCompletedProgressID() == 0)
        {
            Views.Open<UIAssaultDungeonChooseTagInitView>(new UIAssaultDungeonChooseTagInitModel(
                WhileOpen(() => Fly("icon-ring", Ui.Way.WorldRect.Center, Ui.RingFrame))));
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Steps.Show(Run.GetCompletedProgressID());
        // The steps are listed from the last down to the first, so the way climbs upwards on the
        // screen.
        Ui.Way.Show<UIAssaultDungeonChooseTagComponents.Step, int>(
            [.. Enumerable.Range(1, AssaultDungeonProxy.MaxProgressID).Reverse()], ShowStep);
        ShowEntries();
        Ui.Enter.RestsFor(_isSelected ? null : "rest_choose");
        // The limits hold for both buttons; the privilege only decides which of them is shown.
        var canRedraw = !Run.IsPlayedAd() && !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(RefreshAd);
        Ui.FreeRedraw.Active = canRedraw && UIAssaultDungeonHelper.HasPrivilege;
        Ui.Redraw.Active = canRedraw && !UIAssaultDungeonHelper.HasPrivilege;
        Ui.Redraw.Show(RefreshAd, Localization.Format("UIKey_Dungeon4_PanelStyleStage_Refresh"));
    }

    protected override void OnCloseFunction() => Model.SettlementFun?.Invoke();

    /// <summary>
    /// Puts a tag of the current step into the run as its pick and answers whether that worked. An
    /// earlier pick must be removed first, or the step would hold two entries.
    /// </summary>
    private static bool TryAddTempSeleted(int step, int index)
    {
        if (step != Run.CurrentStep || !Run.TryGetTag(step, index, out var tag))
        {
            return false;
        }

        Run.AddHavedEntry(tag.Entry.ID, tag.Entry.BuffValue, tag.Entry.RingValue);
        Run.SetProgressStatus(step, isSelected: true, index);
        return true;
    }

    private void ShowEntries()
    {
        var newest = Run.GetHavedEntriesCount() - 1;
        // Index pairs each entry with its place before the order is reversed, so the newest comes
        // first yet keeps its number. That number is also the count of earlier entries: the third
        // has index 2 and follows upon 2 others. With no entries newest is -1 and marks nothing.
        var held = Run.Data.Entries.Index().Reverse().ToLookup(entry => AssaultEntry.Of(entry.Item).IsBuff);
        Ui.RingFrame.Show(UIAssaultDungeonHelper.GetQualityBg());
        Ui.RingEntries.Show([.. held[false]], (row, entry) =>
        {
            row.Line.Show(entry.Item, entry.Index);
            row.New.Active = entry.Index == newest;
        });
        Ui.TeamEntries.Show([.. held[true]], (row, entry) =>
        {
            row.Line.Show(entry.Item, entry.Index);
            row.New.Active = entry.Index == newest;
        });
        (Ui.RingEmpty.Active, Ui.TeamEmpty.Active) = (!held[false].Any(), !held[true].Any());
    }

    private void ShowNewCards(bool glides)
    {
        // Must be set before the refresh, since ShowStep uses it up while drawing.
        _canShowEnterAni = true;
        RefreshLocalizationFunction();
        Ui.RingScroll.Offset = Ui.TeamScroll.Offset = Vector2.Zero;
        // Turns a step into its place in the reversed list: of 15 steps, step 1 is item 14 and
        // step 15 is item 0. Max keeps the place from going below 0 once the last step is done.
        Ui.Way.GotoItem(Math.Max(0, AssaultDungeonProxy.MaxProgressID - Run.CurrentStep), glides, toMiddle: true);
    }

    private void ShowStep(UIAssaultDungeonChooseTagComponents.Step row, int step)
    {
        var isCurrent = step == Run.CurrentStep;
        row.Root.Name = $"Step{step}";
        row.Number.Text = $"{step}";
        row.Stop.Show(AssaultSteps.SpriteOf(step, Run.GetCompletedProgressID()));
        row.Glow.Active = isCurrent;
        row.Cards.Show([.. Enumerable.Range(0, Run.GetTagCount(step))], (card, index) =>
        {
            card.Root.Name = $"Tag{index}";
            card.Root.Clicked.Set(() => OnClickTag(step, index, card.Root));
            ShowCard(card, step, index);
        });
        if (isCurrent && _canShowEnterAni)
        {
            _canShowEnterAni = false;
            PlayEnterAni(row);
        }
    }

    // Of a step that is done only the choice lies open; what is still ahead shows its fights, but not its prizes.
    private void ShowCard(UIAssaultDungeonChooseTagComponents.Card card, int step, int index)
    {
        // The index comes from GetTagCount, so a tag is expected here and the lines below rely on
        // it.
        Run.TryGetTag(step, index, out var tag);
        var isCurrent = step == Run.CurrentStep;
        var isPicked = Run.GetProgressStatus(step) == index;
        var isBuff = AssaultEntry.Of(tag!.Entry).IsBuff;
        // With step 4 at hand and tag 1 picked in step 2, tag 0 of step 2 shows its back and tag 1
        // stays open but grey.
        card.Back.Active = step < Run.CurrentStep && !isPicked;
        card.Title.Active = card.Prize.Active = isCurrent;
        card.Tint.Grey = card.Foe.Grey = card.Kind.Grey = !isCurrent;
        // Only current cards have a title and a prize. Without them the face grows from 214 to 346
        // and the figure moves down from 40 to 106.
        card.Tint.Height = isCurrent ? FaceHeight : WordlessFaceHeight;
        card.Foe.Top = isCurrent ? 40 : 106;
        card.Tint.Color = Theme.ColorOf(isBuff ? "rare-light" : "legendary-light");
        card.Foe.Figure = Rows<AssaultTag>.Get(tag.ID).TagIcon;
        card.Kind.Show(isBuff ? "icon-fist" : "icon-ring");
        card.Title.Key = isBuff ? "UIKey_Dungeon4_PanelStyleStage_EnhanceMonster" : "UIKey_Dungeon4_PanelStyleStage_EnhanceReward";
        // The completed steps are the entries before this one; the tentative pick is not among
        // them, so picking a card doesn't change the wording of the others.
        card.Prize.Text = UIAssaultDungeonHelper.GetAttributeDesc(tag.Entry, Run.GetCompletedProgressID());
        card.Chosen.Active = isCurrent && isPicked && _isSelected;
        card.Hint.Active = _canShowFirstEnter && step == 1 && isCurrent;
    }

    /// <summary>
    /// Unfolds the cards one after another from no width to full width. The third card waits 0.24
    /// seconds and is done after 0.52. Running tweens are stopped first, and unscaled time keeps
    /// the cards moving while the screen pauses the game.
    /// </summary>
    private void PlayEnterAni(UIAssaultDungeonChooseTagComponents.Step row)
    {
        foreach (var (index, card) in row.Cards.Index())
        {
            card.Root.KillTweens();
            card.Root.LocalScale = new Vector2(0, 1);
            card.Root.TweenScale(Vector2.One, TurnSeconds).WithEase(Ease.OutBack).WithDelay(index * TurnDelay)
                .Unscaled().OnComplete(card.Spark.Play);
        }
    }

    private void OnClickTag(int step, int index, Widget card)
    {
        _canShowFirstEnter &= step != 1;
        // The old pick goes before the new one is tried. A card of another step is then refused by
        // TryAddTempSeleted, so clicking it leaves nothing selected.
        Run.TryRemoveTempSeleted();
        _isSelected = TryAddTempSeleted(step, index);
        RefreshLocalizationFunction();
        if (_isSelected)
        {
            var isBuff = AssaultEntry.Of(Run.Picked!.Entry).IsBuff;
            Fly(isBuff ? "icon-fist" : "icon-ring", card.WorldRect.Center, isBuff ? Ui.TeamIcon : Ui.RingFrame);
        }
    }

    private void Fly(string icon, Vector2 from, Widget to)
    {
        // There is one flyer for all flights, so a quick second click ends the first flight before
        // it starts its own.
        Ui.Flyer.KillTweens();
        Ui.Flyer.Show(icon);
        (Ui.Flyer.Active, Ui.Flyer.Position) = (true, from);
        // The flight belongs to this opening of the screen and, like the cards, must run while the
        // game is paused.
        TweenTemplate.MoveBezierTo(Ui.Flyer, to.WorldRect.Center, FlightSeconds).Unscaled().OwnedBy(OpenScope).OnComplete(() =>
        {
            Ui.Flyer.Active = false;
            to.Bump(1.35f);
        });
    }

    private void OnClickEnter()
    {
        if (!_isSelected || Run.Picked is not { } tag)
        {
            return;
        }

        // Each tag that can be picked must point to a level in the catalogue; nothing here handles
        // a missing one.
        var level = LevelCatalogue.Find(Rows<AssaultTag>.Get(tag.ID).LevelID)!;
        if (Run.IsQuicklyFarm())
        {
            FarmQuickly(level);
            return;
        }

        // Closing calls SettlementFun, which lets go of the won fight, before the next level is
        // asked for.
        CloseSelf();
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(level.levelID);
    }

    private void FarmQuickly(LevelTableData level)
    {
        // Counting the step makes its tentative entry a lasting one. The selection is cleared
        // before the next cards are drawn, so that Enter waits for a new pick.
        Run.AddCompletedProgress();
        _isSelected = false;
        if (!Run.IsProgressAllCompleted())
        {
            ShowNewCards(glides: true);
            return;
        }

        CloseSelf();
        // Reached only after the last step, so quick farm pays out once for the whole run.
        DungeonSettlementHelper.SettlementResult(level, DungeonSettlementResult.Successed, isQuicklyFarm: true);
    }

    /// <summary>
    /// Redraw is passed on as a callback, so the tags stay as they are until the popup calls it.
    /// </summary>
    private void OnClickAd() => UIVideoPopupModel.Offer(RefreshAd, Localization.Format("assault_redraw_offer"), Redraw);

    private void Redraw()
    {
        // The pick was made among the old tags.
        Run.TryRemoveTempSeleted();
        _isSelected = false;
        // The free button ends here too and also passes isAd: true; the privilege changes only how
        // a redraw is paid for.
        Run.RefreshCurrentTags(isAd: true);
        ShowNewCards(glides: true);
    }

    private void OnComfirmExit()
    {
        CloseSelf();
        if (Run.HasStartedDungeon())
        {
            // Retreating is not a win, so Settle drops the open pick, while the steps already won
            // still count towards the ring.
            UIAssaultDungeonHelper.FinalSettlement(DungeonSettlementResult.Retreated);
        }
    }
}
