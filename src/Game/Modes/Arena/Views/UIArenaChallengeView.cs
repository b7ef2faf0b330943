namespace Game.Modes.Arena;

/// <summary>The opponents on offer. New ones are free at first and then cost more each time.</summary>
public sealed class UIArenaChallengeView : UIBaseView<UIArenaChallengeComponents>
{
    private const int CooldownConfig = 67;
    private const int ProtectionRow = 4;

    private PvpFightList _list = new() { FightList = [] };
    private OperationData _ownPower;
    private bool _isWaiting;

    private static ArenaProxy Arena => ArenaProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.Tickets.OnAdd = _ => Arena.OfferTickets();
        Ui.Refresh.Clicked.Add(RefreshPlayers);
        Ui.Team.Clicked.Add(() => Arena.ChooseRoles());
        Ui.TeamDot.Watch(() => Arena.Lineup.HasSelectableRole);
    }

    protected override void OnOpenFunction()
    {
        _list = new() { FightList = [] };
        MSG_ARENA_REQUEST_RANK_DATA.Listen(OpenScope, ShowTeam);
        OpenScope.EverySecond(Show);
        RequestList(null, ("refresh", "false"));
        ShowTeam();
        BIEventHelper.SendArenaEvent(arena_challenge: "1");
    }

    private void ShowTeam()
    {
        _ownPower = Arena.Lineup.Power;
        Ui.Power.Text = UIHelper.FormatAmount(_ownPower);
        Ui.Leader.ShowRole(Arena.Lineup.RoleIds[0]);
        Show();
    }

    private void Show()
    {
        var now = TimeHelper.GetTimeStamp_UTC();
        Ui.Rivals.Show(_list.FightList, (line, rival) =>
        {
            line.Row.Show(rival, _ownPower);
            line.Row.ShowLine("icon-cur-score-arena", $"{rival.Score}");
            var rest = rival.ColdTime + TableDatas.GetRow("pvp_arena_config", ProtectionRow).Int("Parameter") - now;
            if (rest > 0)
            {
                line.Row.ShowNote(Localization.Format("arena_resting", TimeHelper.FormatDuration(rest)));
            }
            else
            {
                line.Row.ShowAction("arena_attack", RivalRow.Attack, () => ArenaFights.Challenge(rival.Uid));
            }
        });

        var isFree = Arena.FreeRefreshesLeft > 0;
        var cooldown = BaseConfig.Int(CooldownConfig) + (isFree ? _list.AdTimeStamp : _list.GoldTimeStamp) - now;
        Ui.Refresh.Interactable = !_isWaiting && cooldown <= 0;
        if (cooldown > 0)
        {
            Ui.Refresh.ShowText(TimeHelper.FormatDuration(cooldown));
        }
        else if (isFree)
        {
            Ui.Refresh.ShowText($"{Localization.Format("按钮免费")} x{Arena.FreeRefreshesLeft}");
        }
        else
        {
            Ui.Refresh.Show(Arena.RefreshPrice.Currency, Arena.RefreshPrice.Amount);
        }
    }

    // It is paid for only once the new list is here.
    private void RefreshPlayers()
    {
        var (isFree, (currency, price)) = (Arena.FreeRefreshesLeft > 0, Arena.RefreshPrice);
        if (!isFree && !CoinProxy.GetInstance().CanAfford(currency, price))
        {
            UILackView.Show(currency);
            return;
        }

        var weaker = _list.FightList.Count(rival => (OperationData)rival.FightPower < _ownPower);
        BIEventHelper.SendArenaRefreshEvent(_list.FightList.Count - weaker, weaker);
        RequestList(Pay, ("refresh", "true"), ("refreshType", isFree ? PvpFightList.FreeRefresh : PvpFightList.PaidRefresh));

        void Pay()
        {
            if (!isFree)
            {
                CoinProxy.GetInstance().TrySpend(currency, price, CurrencyObtainPass.竞技场);
            }

            Arena.AddRefreshTimes();
            MSG_TASK_ARENA_ACTIVATE_REFRESH_OPPONENTS.Post();
        }
    }

    private void RequestList(Action? onReceived, params (string, object)[] fields)
    {
        _isWaiting = true;
        Ui.Refresh.Interactable = false;
        ArenaFights.Plain.Get<PvpFightList>("pvpfightlist", OnReply, () => _isWaiting = false, fields);

        void OnReply(PvpFightList list)
        {
            (_isWaiting, _list) = (false, list);
            onReceived?.Invoke();
            Show();
            UIMotion.Cascade(Ui.Rivals.Select(line => line.Root));
        }
    }
}
