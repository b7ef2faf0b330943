/*
 * Runs one game as an iterator, Process, which UpdateEarlier resumes whenever the wait it last
 * yielded has run out. Process makes the scene, gives up if the level is not valid, and otherwise
 * sets up the player and shelter and loops on Status. Rescue steers that loop from outside by
 * changing Status after a loss. A second iterator, SlowDown, drives TimeScale and is stepped
 * before Process in each update. Pausing stops both time deltas, while slowing down touches only
 * TimeDelta, so the waits of both iterators keep real length.
 */
using System.Collections;
using LogicUtils;

namespace Game.Events.Stomp;

/// <summary>The course of one stomp game, from the intro to the result, with a clock of its own that pauses and slows down.</summary>
public sealed partial class MonsterStompServiceLogic : LogicService
{
    private const float IntroSeconds = 1;
    private const float CountdownSeconds = 0.25f;
    private const float FinishSeconds = 1.2f;
    private const float LeadInSeconds = 0.125f;
    private const float RescueSeconds = 2.6f;
    private const float FuseSeconds = 0.22f;
    private const float SlowestScale = 0.125f;
    private const float SlowScale = 0.25f;

    /// <summary>
    /// Null while no slow-down runs; setting a new one drops the one under way.
    /// </summary>
    private IEnumerator? _timeScaleProcess;
    private IEnumerator<float> _process = null!;
    private float _wait;
    /// <summary>
    /// Holds a result only from TransferToFinish on, which is why Win and Lose also ask for Finish.
    /// </summary>
    private bool _win;

    /// <summary>
    /// A missing row does not throw: it leaves LevelValid false and the waves unplanned, and
    /// Process then backs out.
    /// </summary>
    public MonsterStompServiceLogic(int id)
    {
        LevelID = id;
        LevelConfig = Rows<MonsterStompConfig.LevelItem>.Find(id);
        SettingConfig = Rows<MonsterStompConfig.SettingItem>.Find(LevelConfig?.Setting ?? 0);
        var store = PurchaseEventMonsterStompProxy.GetInstance();
        ShelterConfig = PurchaseEventMonsterStompProxy.GetShelterLevelConfig(store.GetShelterLevel());
        if (LevelConfig == null || SettingConfig == null)
        {
            DebugLog.Error($" >>>> 关卡ID[{id}] 不存在");
        }
        else if (ShelterConfig == null)
        {
            DebugLog.Error($" >>>> 基地配置不存在[{store.GetShelterLevel()}] 不存在");
        }
        else
        {
            LevelValid = true;
            PlanWaves(LevelConfig.Rounds);
        }
    }

    /// <summary>
    /// The usual path is Blank, EnterGame, Gaming, TransferToFinish, Finish. A rescue leads from a
    /// lost Finish through Rescuing back to Gaming.
    /// </summary>
    public enum GameStatus
    {
        Blank = 0,
        EnterGame = 1,
        Gaming = 2,
        TransferToFinish = 3,
        Finish = 4,
        Rescuing = 5,
    }

    public int LevelID { get; }

    /// <summary>Whether the tables have all that the level needs.</summary>
    public bool LevelValid { get; }

    public MonsterStompConfig.LevelItem? LevelConfig { get; }

    public MonsterStompConfig.SettingItem? SettingConfig { get; }

    public MonsterStompConfig.HomeItem? ShelterConfig { get; }

    public ServiceObjectPool Pool { get; private set; } = null!;

    public MonsterStompScene Scene { get; private set; } = null!;

    public MonsterStompComponentPlayer Player { get; private set; } = null!;

    public MonsterStompComponentShelter Shelter { get; private set; } = null!;

    public GameStatus Status { get; private set; }

    public bool Pause { get; private set; }

    /// <summary>The raiders toppled since one last got in.</summary>
    public int Combo { get; private set; }

    /// <summary>The rescues bought with blue diamonds; each makes the next dearer.</summary>
    public int RescueCount { get; set; }

    /// <summary>What the win has paid.</summary>
    public DropResult Reward { get; private set; } = new();

    public bool Gaming => Status == GameStatus.Gaming && !Pause;

    public bool Win => Status == GameStatus.Finish && _win;

    public bool Lose => Status == GameStatus.Finish && !_win;

    public float TimeScale { get; private set; } = 1;

    /// <summary>The length of this frame; whoever steps the game sets it.</summary>
    public float FrameTime { get; set; }

    public float TimeDeltaUnscale => Pause ? 0 : FrameTime;

    public float TimeDelta => TimeDeltaUnscale * TimeScale;

    public void SetPause(bool flag)
    {
        if (Pause != flag)
        {
            Pause = flag;
            MSG_MONSTER_STOMP_GAME_STATUS_CHANGED.Post();
        }
    }

    /// <summary>Almost stops the game's clock, after a wait, and lets it pick up over a time.</summary>
    public void SetTimeScaleProcess(float time, float wait) => _timeScaleProcess = SlowDown(time, wait);

    public void Rescue()
    {
        // Process keeps turning in Finish, so it meets the new status on its next step. Lives must
        // be back before Gaming returns, or the test for zero Hp would lose the game again.
        if (Lose)
        {
            Shelter.Repare(SettingConfig!.RevivalPoint);
            SetStatus(GameStatus.Rescuing);
        }
    }

    protected override void OnInitialize()
    {
        GameCamera.GetInstance().AdaptToMode(GameCamera.Type.MonsterStomp);
        Pool = Environment.GetService<ServiceObjectPool>();
        // Calling an iterator runs none of its body, so the scene is made only at the first step
        // in UpdateEarlier.
        _process = Process();
        Environment.GetScheduler<SchedulerUpdateEarlier>().RegisterUpdate(this, UpdateEarlier);
    }

    protected override void OnDispose()
    {
        // Any status but Finish is reported as Left, TransferToFinish included.
        var result = Win ? BIEventHelper.TreadResult.Won : Lose ? BIEventHelper.TreadResult.Lost : BIEventHelper.TreadResult.Left;
        BIEventHelper.SendTreadEvent("TreadGameEnd", MonsterStompEvent.Current, ("Level", LevelID), ("result", (int)result),
            ("cost1", _usedCurrency[CURRENCY_COST_TOWER]), ("cost2", _usedCurrency[CURRENCY_COST_BANG]), ("buylife", RescueCount));
        UIManager.GetInstance().Close<UIMonsterStompGameMainView>();
        // The scene is still null if the game is disposed before Process has taken its first step.
        Scene?.DestroyNow();
    }

    private void UpdateEarlier()
    {
        // SlowDown ends well below full speed, so the scale jumps back to 1 here. With no
        // slow-down the test compares null with false and fails.
        if (_timeScaleProcess?.MoveNext() == false)
        {
            (_timeScaleProcess, TimeScale) = (null, 1);
        }

        // With frames of 0.1 s, a wait of 0.25 ends on the third frame. A wait of 0 ends on the
        // next frame even in a pause, so the loop still turns then, with deltas of 0.
        _wait -= TimeDeltaUnscale;
        if (_wait <= 0 && _process.MoveNext())
        {
            _wait = _process.Current;
        }
    }

    // Each step gives the seconds to the next, which stand still with the game but do not slow down with it.
    private IEnumerator<float> Process()
    {
        BIEventHelper.SendTreadEvent("TreadGameJoin", MonsterStompEvent.Current, ("Level", LevelID));
        Scene = (MonsterStompScene)Pool.ProvideGameObject(nameof(MonsterStompScene))!;
        yield return 0;
        if (!LevelValid)
        {
            Log.Error($" >>>> 关卡数据错误 退出: the stomp game cannot play level {LevelID}");
            MSG_GAMESTATE_TRANS_2_LEVEL.Post();
            // Ends the iterator for good, before SetUp and later steps use configs that may be
            // null.
            yield break;
        }

        SetUp();
        yield return IntroSeconds;
        UIManager.GetInstance().Close<UICutSceneView>();
        SetStatus(GameStatus.EnterGame);
        while (true)
        {
            switch (Status)
            {
                case GameStatus.EnterGame:
                    yield return CountdownSeconds;
                    // Set directly, so unlike SetStatus it posts no message.
                    Status = GameStatus.Gaming;
                    break;
                // Loss is tested before the win, so a shelter that falls as the last raider goes
                // loses the game.
                case GameStatus.Gaming when Shelter.Hp == 0:
                    SetLose();
                    break;
                case GameStatus.Gaming when IsOver:
                    SetWin();
                    break;
                case GameStatus.Gaming:
                    // True means that a big wave is due but not yet started. StartGroup has to
                    // follow, as it alone moves on to the next group; without it the same wave
                    // would be announced again.
                    if (AdvanceWaves())
                    {
                        yield return WarningSeconds;
                        StartGroup();
                    }

                    break;
                case GameStatus.TransferToFinish:
                    // The slow-down and the wait below have the same length in unscaled time, so
                    // full speed returns at about the time the result shows.
                    SetTimeScaleProcess(FinishSeconds, wait: 0);
                    yield return FinishSeconds;
                    SetStatus(GameStatus.Finish);
                    break;
                case GameStatus.Rescuing:
                    yield return LeadInSeconds;
                    BlowAway();
                    yield return RescueSeconds;
                    Status = GameStatus.Gaming;
                    break;
            }

            // Gives up the frame on each turn. Without it, a status with no case, such as Finish,
            // would spin for ever inside one MoveNext.
            yield return 0;
        }
    }

    private void SetUp()
    {
        Player = Environment.InstantiateEntityWithComponent<MonsterStompComponentPlayer>();
        Shelter = Environment.InstantiateEntityWithComponent<MonsterStompComponentShelter>();
        Shelter.SetShelter(ShelterConfig!);
        Scene.Tapped.Set(Player.OnStomp);
        UIManager.GetInstance().Open<UIMonsterStompGameMainView>(new UIMonsterStompGameMainUIModel(this));
    }

    private IEnumerator SlowDown(float time, float wait)
    {
        // TimeScale is left as it is during the wait, even if a slow-down was cut short.
        for (; wait > 0; wait -= TimeDeltaUnscale)
        {
            yield return null;
        }

        for (var left = time; left > 0; left -= TimeDeltaUnscale)
        {
            var share = 1 - (left / time);
            // Eases from 0.125 to 0.25: with 0.6 of 1.2 s left, share is 0.5, its eased value 0.5
            // and the scale 0.1875.
            TimeScale = float.Lerp(SlowestScale, SlowScale, share * share * (3 - (2 * share)));
            yield return null;
        }
    }

    private void SetStatus(GameStatus status)
    {
        Status = status;
        MSG_MONSTER_STOMP_GAME_STATUS_CHANGED.Post();
    }

    private void SetWin()
    {
        (Status, _win) = (GameStatus.TransferToFinish, true);
        // Reached once a game, since Status has left Gaming and only a loss can be rescued.
        Reward = MonsterStompEvent.Current.WinLevel();
    }

    private void SetLose() => (Status, _win) = (GameStatus.TransferToFinish, false);

    private void BlowAway()
    {
        var (shelter, setting) = (Shelter.Position, SettingConfig!);
        AppendPauseSpawnTime(setting.RevivalPauseSpawn);
        // Dizziness takes in the whole field, while the blast below pushes only raiders within the
        // radius.
        _enemies.ForEach(enemy => enemy.BeDizziness(setting.RevivalDizziness));
        // The query sits inside the action, so it finds raiders where they are when the blast goes
        // off. It walks the shared result list, so BeRepel must not lead to another query.
        Blast(3, () => Within(shelter, Vector2.Zero, setting.RevivalRadius).ForEach(enemy => enemy.BeRepel(setting.RevivalRadius)));
        SetTimeScaleProcess(time: 1.8f, wait: 0.25f);
    }
}
