/*
 * Lays out the level strip and keeps it moving. A stage message stores the level, the area and
 * whether a fight is on, then has UILevelMsgPresenter describe them as a LevelStrip that decides
 * which parts show. The prepare stage also starts the countdown, the runner's progress and, at the
 * start of a level, the score and the news. Frame updates drive clock and score, ready the two
 * call buttons and answer a tap made while they rested.
 */
using static Game.Config.GameConstants;
using BarKind = Game.Battle.LevelStrip.BarKind;
using ButtonKind = Game.Battle.LevelStrip.ButtonKind;

namespace Game.Battle;

/// <summary>The strip above the street: the level's name, how far the team has come, the time left and the call for the boss.</summary>
public sealed class UILevelMsgView : UIBaseView<UILevelMsgComponents>
{
    private const int BossHintRow = 13;
    private const float ProgressSeconds = 0.5f;
    private const float ClockBesideBar = 312;

    private readonly Scope _hintTimer = new();
    private LevelTableData? _level;
    /// <summary>
    /// The level whose score and news were last started, so that a level entered past area 0 still
    /// starts them once.
    /// </summary>
    private LevelTableData? _begun;
    private Area? _area;
    private LevelStrip _strip = new(null);
    private bool _isFighting;
    /// <summary>
    /// The button tapped while it could not act; a later refusal replaces it, and AnswerEarlyCall
    /// clears it.
    /// </summary>
    private Button? _earlyCall;
    private Tween? _progress;
    private LevelCountdown _countdown = null!;
    private LevelScore _score = null!;

    protected override void OnLoadedFunction()
    {
        _countdown = new LevelCountdown(Ui.Clock, Ui.ClockText, Ui.TimeBar);
        _score = new LevelScore(Ui);
        Ui.Map.Clicked.Add(() => UIManager.GetInstance().Open<UIWorldMapView>());
        Ui.Boss.Clicked.Add(CallBoss);
        Ui.NextLand.Clicked.Add(() => UILevelMsgPresenter.OnClickNextChapterButton(_level!.levelID));
        Ui.Boss.Refused.Add(() => _earlyCall = Ui.Boss);
        Ui.NextLand.Refused.Add(() => _earlyCall = Ui.NextLand);
    }

    protected override void OnOpenFunction()
    {
        // With _level null as well, a refresh before the first stage message draws this hidden
        // strip instead of the last opening's.
        _strip = new LevelStrip(null);
        _level = null;
        _earlyCall = null;
        OpenScope.Add(_hintTimer);
        MSG_LEVEL_STAGE_UPDATE.Listen(OpenScope, OnLevelStageUpdate);
        MSG_LEVEL_CD_TIMER.Listen(OpenScope, _countdown.ShowLevelLimit);
        MSG_EPISODE_JUDGE.Listen(OpenScope, OnJudged);
        MSG_SPRITE_CREATED.Listen(OpenScope, OnSpriteCreated);
        LevelHelper.GetInstance().FirstCleared.Add(OpenScope, Ui.Banner.Cheer);
    }

    protected override void RefreshLocalizationFunction()
    {
        if (_level != null && _area != null)
        {
            _strip = UILevelMsgPresenter.Describe(_level, _area);
        }

        Ui.Strip.Active = _strip.Title != null;
        Ui.Name.Text = _strip.Title ?? "";
        Ui.Detail.Text = _strip.Detail;
        Ui.LoopText.Key = _strip.LoopKey;
        Ui.Goal.Active = Ui.Progress.Active = _strip.Bar == BarKind.Progress;

        // Beside the bar, tall bosses pass behind it.
        Ui.Clock.Visible = _strip.Bar is BarKind.Progress or BarKind.Damage;
        // Only visibility and place are set here; LevelCountdown switches the clock's Active by
        // itself.
        Ui.Clock.LocalPosition = new Vector2(Ui.Clock.Visible ? ClockBesideBar : 0, 0);
        Ui.TimeBar.Active = _strip.Bar == BarKind.Time;
        Ui.Damage.Active = _strip.Bar == BarKind.Damage;
        Ui.Map.Active = _strip.HasMap;
        Ui.Boss.Active = _strip.Button == ButtonKind.Boss;
        Ui.NextLand.Active = _strip.Button == ButtonKind.NextLand;
        ShowHint();
    }

    protected override void UpdateFunction(float deltaTime)
    {
        if (_level?.levelType == LEVEL_TYPE_ANNIHILATION)
        {
            AnnihilationCache.GetInstance().OnUpdate();
        }

        _countdown.Update();
        _score.Update();
        var canCall = _isFighting && GameServer.GetInstance().SlimeProtagonist?.CurRoleSprite is { IsDying: false };
        ShowCall(Ui.Boss, canCall);
        ShowCall(Ui.NextLand, canCall);
        AnswerEarlyCall();
        // Checked each frame because LevelCountdown can turn the clock on between two refreshes,
        // and the loop line then gives way to it.
        Ui.Loop.Active = _strip.Bar == BarKind.Loop && !Ui.Clock.Active;
    }

    // Some figures are head and body in one.
    private static Sprite? FaceOf(SpriteRow? unit) => UnitLook.Find(unit?.ResourcesName ?? "")?.FigureName is { } figure
        ? Art.Find($"{figure}/head") ?? Art.Find(figure)
        : null;

    private static void ShowCall(Button button, bool isReady)
    {
        button.Interactable = isReady;
        button.Grey = !isReady;
        // A ready button pulses between 0.99 and 1.09 of its size; a resting one stands at 1.
        button.SetScale(isReady ? 1.04f + (0.05f * MathF.Sin((float)Time.RealTime * 6)) : 1);
    }

    private void OnLevelStageUpdate(int levelID, int stage)
    {
        var area = LevelHelper.GetInstance().AreaData;
        var prepares = stage == LEVEL_ARE_STAGE_PREPARE;
        // Comes before the early return below, so the clock also starts over for a teleport area,
        // which otherwise leaves the strip as it was.
        if (prepares && area != null)
        {
            _countdown.BeginArea(area);
        }

        if (area == null || area.type == AreaTypeEnum.Teleport || LevelCatalogue.Find(levelID) is not { } level)
        {
            return;
        }

        (_level, _area, _isFighting) = (level, area, !prepares);
        // Must run before BeginLevel, which takes the new strip's icon and reads whether Ui.Damage
        // is active.
        RefreshLocalizationFunction();
        if (!prepares)
        {
            return;
        }

        ShowProgress(area.index + 1, LevelHelper.GetInstance().CurrentRealAreaCount);

        // A level that is only its boss does not begin with the first area.
        if (area.index == 0 || _begun != level)
        {
            // A street that repeats passes area 0 again and so starts its score afresh, while
            // later areas of the same level skip this.
            _begun = level;
            Ui.Goal.Sprite = Ui.BossFace.Sprite = FaceOf(LevelHelper.GetInstance().Boss);
            _score.BeginLevel(level, _strip.StageIcon);
            Ui.Banner.Announce(level);
        }
    }

    private void OnJudged(int levelID, int judge)
    {
        // Rests both call buttons until a stage other than prepare is reported.
        _isFighting = false;
        _countdown.Stop();
    }

    private void OnSpriteCreated(int spriteID, int spriteType)
    {
        var unit = GameServer.GetInstance().SpriteHelper?.GetSprite(spriteID);
        if (unit is RoleSprite)
        {
            Ui.Runner.Sprite = FaceOf(unit.Row);
        }

        // Units of other kinds, and null, go through too; LevelScore picks out the boss.
        _score.Watch(unit);
    }

    private void ShowProgress(int reached, int areas)
    {
        // Ticks stand on the borders between areas: 4 areas give 3 ticks, at 25, 50 and 75
        // percent.
        Ui.Ticks.Count = Math.Max(0, areas - 1);
        for (var i = 0; i < Ui.Ticks.Count; i++)
        {
            Ui.Ticks[i].Root.CenterX = Length.Percent(100f * (i + 1) / areas);
        }

        // Stops the earlier glide so that two tweens never write the same bar. Entering the second
        // of 4 areas then glides from 0.25 to 0.5.
        _progress?.Kill();
        _progress = Tween.Value((reached - 1f) / areas, (float)reached / areas, ProgressSeconds, SetProgress)
            .WithEase(Ease.OutCubic).OwnedBy(OpenScope);
    }

    private void SetProgress(float share)
    {
        Ui.Progress.Value = share;
        Ui.Runner.CenterX = Length.Percent(100 * share);
    }

    private void ShowHint()
    {
        if (_strip.Button == ButtonKind.NextLand)
        {
            ShowHint("关卡大地图key02");
            return;
        }

        var mainLevel = LevelCatalogue.Find(LevelHelper.GetInstance().CurrentEpisodeIDOfMainType);
        // The boss hint is only for a main line that has not gone past the level named in the
        // config row, and only while the boss button shows.
        if (_strip.Button != ButtonKind.Boss || !(mainLevel <= LevelCatalogue.Find(BaseConfig.Int(BossHintRow, 1))))
        {
            HideHint();
        }
        else if (_hintTimer.Count == 0 && !Ui.Hint.Active)
        {
            // Each refresh comes through here, so a waiting timer or a visible hint must not start
            // the delay again.
            _hintTimer.After(BaseConfig.Int(BossHintRow, 2) * 1000L, () => ShowHint(BaseConfig.Text(BossHintRow, 3)));
        }
    }

    private void ShowHint(string key)
    {
        Ui.HintText.Key = key;
        if (Ui.Hint.SetActive(true))
        {
            Ui.Hint.PopIn();
        }
    }

    private void HideHint()
    {
        // Drops a hint still waiting for its delay; the same scope takes the timer of the next
        // one.
        _hintTimer.Dispose();
        Ui.Hint.Active = false;
    }

    // The buttons rest between two fights; a tap in that moment counts as soon as the next one begins.
    private void AnswerEarlyCall()
    {
        // Keeps the tap while its button is shown but resting. Once the button is ready the tap is
        // raised as a click, and if it has gone the tap is forgotten.
        if (_earlyCall is not { } button || button is { Active: true, Interactable: false })
        {
            return;
        }

        _earlyCall = null;
        if (button.Active)
        {
            button.Clicked.Raise();
        }
    }

    private void CallBoss()
    {
        // Ends the hint or its delay with the call; a later refresh that still shows the boss
        // button begins the delay anew.
        HideHint();
        UILevelMsgPresenter.OnClickBossButton(_level!.levelID);
    }
}
