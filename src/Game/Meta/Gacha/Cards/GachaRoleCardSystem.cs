namespace Game.Meta;

/// <summary>Pulls of hero cards for tickets, with a pity counter for each project and points for every pull.</summary>
public sealed class GachaRoleCardSystem : SingletonObject<GachaRoleCardSystem>
{
    public const int SummonCurrencyType = GameConstants.CURRENCY_TYPE_GACHA_ROLE_CARD;
    public const int ScoreCurrencyType = GameConstants.CURRENCY_TYPE_GACHA_ROLE_CARD_SCORE;
    public const int TenFold = 10;
    public const int AdID = 129;

    private const int TicketPriceConfig = 433;
    private const CurrencyObtainPass Pass = CurrencyObtainPass.抽角色卡;

    public static int BuleDiamond2Ticket => BaseConfig.Int(TicketPriceConfig, fallback: 200);

    public static GachaRoleCardTableData[] RunningProjects => [.. Rows<GachaRoleCardTableData>.All.Where(project => project.IsRunning)];

    private static GachaRoleCardProxy Store => GachaRoleCardProxy.GetInstance();

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    [GameStep(GamePhase.StartUp, 44)]
    public void Init()
    {
        DropSystem.GetInstance().Output.SpecialProducts.Draw = SummonLog;
        MSG_PAST_DAYS.Listen(SingletonManager.UserScope, _ => Store.Data.IsAdDay = false);
        CheckAllProject();
        SingletonManager.UserScope.EverySecond(CheckAllProject);
    }

    /// <summary>Pays, draws and grants; null when the project is over or the tickets are short. The points fly in from a place.</summary>
    public DropResult? Summon(GachaRoleCardTableData project, int pulls, Vector2 position = default)
    {
        if (!project.IsRunning || !Wallet.TrySpend(project.drowItemID, pulls, Pass))
        {
            return null;
        }

        var drawn = Enumerable.Range(1, pulls).Select(pull => Pull(project, isTenth: pull == TenFold)).OfType<DropResultItem>().ToArray();
        var result = Grant(drawn, Pass, DropFlag.Default);
        for (var (i, later) = (0, drawn.Length - 1); later >= 0; i++, later--)
        {
            var (reported, held) = (pulls == 1 ? drawn[i] : result.Items[i], Wallet.GetNumber(project.drowItemID) + later);
            BIEventHelper.SendGacha(project.id, pulls == TenFold, held, reported, Store.GetGachaTimes(project.id) - later);
        }

        Wallet.AddCoinWithAnimation(ScoreCurrencyType, project.score * pulls, position, false, true, Pass);
        return result;
    }

    /// <summary>One draw from a pool for a reward that contains it: no tickets, no pity and no points.</summary>
    public DropResult SummonLog(int poolID, CurrencyObtainPass pass, DropFlag source) =>
        Grant(GachaRoleCardPoolTableData.Random(poolID) is { } row ? [row.ToReward()] : [], pass, source);

    public bool BuyTickets(int ticket, int count)
    {
        var cost = BuleDiamond2Ticket * count;
        if (!Wallet.TrySpend(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, cost, Pass))
        {
            return false;
        }

        Wallet.Gain(ticket, count, Pass);
        BIEventHelper.SendGachaBule(cost, count);
        return true;
    }

    private static void CheckAllProject()
    {
        // Asked every second, so without an enumerator.
        var projects = Rows<GachaRoleCardTableData>.All;
        for (var i = 0; i < projects.Count; i++)
        {
            if (projects[i].IsRunning)
            {
                Store.OnProjectActive(projects[i].id, projects[i].floorsNumber);
            }
        }
    }

    private static DropResultItem? Pull(GachaRoleCardTableData project, bool isTenth)
    {
        var isForced = Store.GetRemainFloorsNumber(project.id) <= 1;
        var usualPool = isTenth ? project.lastPoolID_10 : project.normalPoolID;
        var row = GachaRoleCardPoolTableData.Random(isForced ? project.floorsPoolID : usualPool);
        Store.AddGachaTimes(project.id, 1);
        HandleFloorsNumber_afterRandom(project, isForced || (row != null && project.IsTriggerBigFloors(row.groupID)));
        return row?.ToReward();
    }

    // A lucky hit from the ordinary pool starts the way to the next sure one over, too.
    private static void HandleFloorsNumber_afterRandom(GachaRoleCardTableData project, bool bigFloors)
    {
        if (bigFloors)
        {
            Store.ResetRemainFloorsNumber(project.id, project.floorsNumber);
        }
        else
        {
            Store.MinusRemainFloorsNumber(project.id, 1);
        }
    }

    private static DropResult Grant(DropResultItem[] drawn, CurrencyObtainPass pass, DropFlag source)
    {
        var result = new DropResult([.. drawn.Select(HandleDropResultBeforeDrop)]);
        DropSystem.GetInstance().DropByResult(result, pass, source);
        return result;
    }

    // Asked before anything is granted: a new hero that is drawn twice in one go is shown as a hero both times.
    private static DropResultItem HandleDropResultBeforeDrop(DropResultItem reward) =>
        reward.Type == DropContentItemType.Role && RoleProxy.GetInstance().IsOwnThisRole(reward.ID)
            ? new DropResultItem(DropContentItemType.RolePiece, reward.ID, TableDatas.GetLeadPiceNum(reward.ID))
            : reward;
}
