/*
 * Loads the opponents on offer, turns the reply into models for the list and runs the free or paid
 * refresh. An opening clears the old list, has ShowRefresh run every second and calls Look, which
 * asks for the list as it stands; RefreshPlayers asks for a new one. Both end in Show. _isWaiting,
 * set through EnableNetworkButtons, keeps the refresh button hidden while a request is out.
 */
namespace Game.Modes.Arena;

/// <summary>The opponents on offer. New ones are free at first and then cost more each time.</summary>
public sealed class UIArenaChallengeView : UIBaseView<UIArenaChallengeComponents>
{
    private const int CooldownConfig = 67;

    private PvpFightList _list = new() { FightList = [] };
    private List<UIArenaPlayerModel> _players = [];
    private bool _isWaiting;

    protected override long CurrentRun => ArenaProxy.Season();

    private static ArenaProxy Arena => ArenaProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.PlayerList.AttackCallback = rival => ArenaFights.OnClickAttack(rival, EnableNetworkButtons);
        Ui.Tickets.OnAdd = _ => Arena.OfferTickets();
        Ui.Refresh.Clicked.Add(RefreshPlayers);
        Ui.Team.Clicked.Add(() => UIManager.GetInstance().Open<UIArenaChooseRoleView>());
        Ui.TeamDot.Watch(Arena.HasSelectableRole);
        Ui.Rules.Clicked.Add(() => UIManorInfoView.Show("PVP战斗规则标题key01", "PVP战斗规则说明key01"));
    }

    protected override void OnOpenFunction()
    {
        (_list, _players) = (new() { FightList = [] }, []);
        Ui.PlayerList.SetModels([], ArenaFromType.Challenge);
        OpenScope.EverySecond(ShowRefresh);
        Look();
        BIEventHelper.SendArenaEvent(arena_challenge: "1");
    }

    protected override void RefreshLocalizationFunction() => OnReciveRefreshMessage();

    protected override void OnReciveRefreshMessage()
    {
        Ui.Power.Text = UIHelper.FormatAmount(RoleProxy.GetInstance().GetAllPvpPower(Arena.UIRoleIDs));
        // An empty team shows the current role as its leader.
        Ui.Leader.ShowRole(Arena.UIRoleIDs.FirstOrDefault(RoleProxy.GetInstance().CurrentRoleID));
        ShowRefresh();
    }

    private void EnableNetworkButtons(bool enabled)
    {
        _isWaiting = !enabled;
        Ui.PlayerList.EnableAttackButtons(enabled);
        ShowRefresh();
    }

    private void ShowRefresh()
    {
        var isFree = Arena.FreeRefreshesLeft > 0;
        // The time left is the configured wait plus the stamp for this kind of refresh, less the
        // clock: a wait of 60, a stamp of 1000 and a clock of 1045 leave 15. Free and paid
        // refreshes have stamps of their own, both taken from the last list received.
        var cooldown = BaseConfig.Int(CooldownConfig) + (isFree ? _list.AdTimeStamp : _list.GoldTimeStamp) - TimeHelper.GetTimeStamp_UTC();
        Ui.Refresh.Active = !_isWaiting;
        Ui.Refresh.Interactable = cooldown < 1;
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
            Ui.Refresh.ShowOwned(Arena.RefreshPrice.Currency, Arena.RefreshPrice.Amount);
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

        // Counted from the list about to be replaced, so before the request. Of 5 rivals with 2
        // weaker, the event gets 3 and 2; one of equal power counts among the 3. Without own data
        // both numbers are 0.
        var (weaker, known) = Arena.me is { } me ? (_players.Count(rival => rival.combatPower < me.combatPower), _players.Count) : (0, 0);
        BIEventHelper.SendArenaRefreshEvent(known - weaker, weaker);
        EnableNetworkButtons(false);

        // If only the answer got lost, there are new opponents.
        Arena.RequestOpponents(Show, Look);
    }

    private void Look()
    {
        EnableNetworkButtons(false);
        // Show brings the buttons back when a list comes, the last callback when none does.
        ArenaFights.Look.Get<PvpFightList>("pvpfightlist", Show, () => EnableNetworkButtons(true), ("refresh", "false"));
    }

    private void Show(PvpFightList list)
    {
        (_list, _players) = (list, list.FightList.ConvertAll(rival => new UIArenaPlayerModel(rival)));
        Ui.PlayerList.SetModels(_players, ArenaFromType.Challenge);
        EnableNetworkButtons(true);
    }
}
