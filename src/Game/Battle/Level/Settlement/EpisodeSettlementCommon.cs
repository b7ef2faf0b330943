using Game.Modes.Dungeons;
using Scheduler;

namespace Game.Battle;

/// <summary>What all settlements share: the victory burst, the defeat tip and the wait for a boss's last act.</summary>
public class EpisodeSettlementCommon : BaseSettlement
{
    protected const int ShowMilliseconds = 1500;

    private const string VictoryEffect = "ef_victory_01";

    private float _deathShowSeconds;
    private UIDungeonRunningModel? _running;

    protected static UIManager Views => UIManager.GetInstance();

    /// <summary>The whole seconds of the last boss's death show, in milliseconds.</summary>
    protected long DeathShowMilliseconds => float.IsFinite(_deathShowSeconds) ? (long)_deathShowSeconds * 1000 : 0;

    public override void Init(Episode episode)
    {
        base.Init(episode);
        MSG_SPRITE_ENTER_DYING_1.Listen(Scope, seconds => _deathShowSeconds = seconds);
    }

    /// <summary>Whether the player looks at the fight, and not at a screen that covers it.</summary>
    protected virtual bool IsWatched => true;

    protected static void PlayVictory() =>
        EffectManager.GetInstance().AddToWorld(VictoryEffect, CameraControl.GetInstance().WorldAt(StreetLayout.CanvasWidth / 2, 576));

    protected static void ShowDefeatTip() => UICommonTools.ShowCommonTips(Localization.Format("战斗失败文字"));

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        Scope.After(DeathShowMilliseconds + ShowMilliseconds, Done);
    }

    protected override void OnEpisodeFail()
    {
        if (IsWatched)
        {
            ShowDefeatTip();
        }

        Scope.After(ShowMilliseconds, Done);
    }

    /// <summary>Opens a view that closes with the level.</summary>
    protected void ShowDuringLevel<TView>(UIModel? model = null) where TView : UIBaseView
    {
        Views.Open<TView>(model);
        Scope.Defer(Views.Close<TView>);
    }

    /// <summary>Covers the lower screen, at the longest until the level is left.</summary>
    protected void ShowRunningView()
    {
        _running = new UIDungeonRunningModel(Level);
        ShowDuringLevel<UIDungeonRunningView>(_running);

        // Whatever has led the player elsewhere, the only way out of the fight comes back with the main screen.
        Scope.EverySecond(() =>
        {
            if (!Views.PanelIsOpen<UIDungeonRunningView>() && Views.IsAtMainViewScene())
            {
                Views.Open<UIDungeonRunningView>(_running);
            }
        });
    }

    protected void LetThePlayerGoOn()
    {
        _running?.IsWon = true;
        MSG_ANNIHILATION_FINISH.Post();
    }

    protected void LeaveDungeon(Action? showResult = null)
    {
        Views.Close<UIDungeonRunningView>();
        showResult?.Invoke();
        Done();
    }

    protected void ShowDefeatWindow(Action? onClose = null) => BattleHooks.GetInstance().ShowDefeat(Level.levelType, onClose);

    /// <summary>Runs the next step when a show that follows the game's speed is over.</summary>
    protected void AfterShow(long milliseconds, Action next) => Scope.After(milliseconds, next, TimeType.UpdateTimeIngorePause);
}
