namespace Game.Modes.Arena;

/// <summary>One player in a list of the arena. The ladder, the opponents and the records each show their own part of it.</summary>
public sealed class UIArenaPlayerSubview : Image
{
    private const float BesideButton = 262;
    private const float AtTheEdge = 22;

    private UIArenaPlayerModel? _model;
    private ArenaFromType _type;
    private bool _isEnabled = true;

    /// <summary>Runs with the player whom the button is to fight.</summary>
    public Action<UIArenaPlayerModel>? AttackCallback { get; set; }

    private static ArenaProxy Arena => ArenaProxy.GetInstance();

    private UIArenaPlayerSubviewComponents Parts => field ??= UIArenaPlayerSubviewComponents.Bind(this);

    public static string RankText(int rank) => rank == 0 ? "2000+" : $"{rank}";

    /// <summary>The power is green when it is below that of the player, unless the list is one that does not compare.</summary>
    public void SetModel(UIArenaPlayerModel player, ArenaFromType type)
    {
        (_model, _type) = (player, type);
        var (look, isOwn) = (PlayerLook.Of(player.id, player), player.id == User.UserID);
        Parts.OwnMark.Active = isOwn;
        Parts.Rank.Show(player.rank, RankText(player.rank));
        Parts.Head.Show(look);
        Parts.Head.ShowsPlayer(RankType.Arena, player.id);
        Parts.PlayerName.Show(look);
        Parts.Power.Text = UIHelper.FormatAmount(isOwn && Arena.me != null ? Arena.me.combatPower : player.combatPower);
        ShowScore(player);
        Refresh();
    }

    public void EnableAttackButton(bool enabled)
    {
        _isEnabled = enabled;
        Refresh();
    }

    /// <summary>What changes with the time, the wallet and the own team: the colour of the power, the button and the rest.</summary>
    public void Refresh()
    {
        if (_model is not { } player)
        {
            return;
        }

        var rest = player.GetProtectTime;
        var isRecord = _type == ArenaFromType.Message;
        Parts.Power.Color = Theme.ColorOf(
            _type != ArenaFromType.Challenge || Arena.me is not { } me ? "ink"
                : player.combatPower < me.combatPower ? "text-up" : "text-down");
        Parts.Act.Active = _isEnabled && (isRecord ? player.ShowAvengeButton : _type == ArenaFromType.Challenge && rest < 1);
        Parts.Act.RestsFor(Arena.IsChallengeEnable() ? null : "rest_today");
        Parts.Note.Text = isRecord && player.isAvengeSuccess ? Localization.Format("arena_avenged")
            : isRecord && player.IsFightSuccess ? Localization.Format("arena_held")
            : rest > 0 ? Localization.Format("arena_resting", TimeHelper.GeneralTimeFormat_2Parts(rest)) : "";
    }

    protected override void OnBuilt() => Parts.Act.Clicked.Add(() => AttackCallback?.Invoke(_model!));

    private void ShowScore(UIArenaPlayerModel player)
    {
        var isRecord = _type == ArenaFromType.Message;
        Parts.Score.Right = _type == ArenaFromType.Rank ? AtTheEdge : BesideButton;
        Parts.ScoreText.Text = isRecord ? $"{player.scoreDiff:+0;-0;0}" : $"{player.score}";
        Parts.ScoreText.Color = Theme.ColorOf(!isRecord ? "ink" : player.IsFightSuccess ? "text-up" : "text-down");
        Parts.Time.Text = isRecord ? TimeHelper.FormatElapsedTime(TimeHelper.GetTimeStamp_UTC() - player.attackMeTime) : "";
        Parts.Time.Active = isRecord;
        Parts.Act.Key = isRecord ? "arena_avenge" : "arena_attack";
        Parts.Act.Wear(isRecord ? "danger" : "confirm");
        Parts.Act.Wear("grave");
    }
}
