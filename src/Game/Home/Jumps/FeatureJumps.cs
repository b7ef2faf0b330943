namespace Game.Home;

/// <summary>
/// The ways into the features, by system id. One that needs its feature's types is marked there with <see cref="JumpAttribute"/>.
/// </summary>
public sealed class FeatureJumps : SingletonObject<FeatureJumps>
{
    /// <summary>To the hero of the running theme; the argument is the hero that the player is after.</summary>
    public const string ThemeHero = "3";

    /// <summary>Leads a jump to the stomping event on to its roulette.</summary>
    public const string EventRoulette = "roulette";

    private static readonly Dictionary<string, Action<object?>> OwnJumps =
        Handlers.Find<JumpAttribute, string, Action<object?>>(mark => mark.SystemId);

    private static readonly Dictionary<string, Action<object?>> BuiltInJumps = new()
    {
        ["0"] = _ => CloseOthers(),
        [SystemIds.Blessings] = View(nameof(UIBlessingBuffView)),
        [SystemIds.Alchemy] = View(nameof(UIAlchemyView)),
        [SystemIds.RoleTab] = args => Tab(MainTab.Role, args as int? ?? 0)(null),
        [SystemIds.Roles] = Tab(MainTab.Role, 0, nameof(UIRoleView)),
        [SystemIds.Skills] = Tab(MainTab.Role, 1),
        [SystemIds.Traits] = Tab(MainTab.Role, 4),
        [SystemIds.Rings] = Tab(MainTab.Role, 0, nameof(UIRingView)),
        [SystemIds.PartnerTab] = Tab(MainTab.Partner),
        [SystemIds.DungeonTab] = Tab(MainTab.Dungeon),
        [SystemIds.DiamondDungeon] = Tab(MainTab.Dungeon, 10031),
        [SystemIds.GoldDungeon] = Tab(MainTab.Dungeon, 10032),
        [SystemIds.Dungeon3] = Tab(MainTab.Dungeon, 10033),
        [SystemIds.Dungeon4] = Tab(MainTab.Dungeon, 10034),
        [SystemIds.RingDungeon] = Tab(MainTab.Dungeon, 10035),
        [SystemIds.CastleTab] = Tab(MainTab.Castle),
        [SystemIds.SocketGemScreen] = Tab(MainTab.Castle, null, nameof(UISocketGemView)),
        [SystemIds.Summon] = args => Tab(MainTab.Shop, args)(null),
        [SystemIds.ShopPackages] = Tab(MainTab.Shop, (-1, 1, false)),
        [SystemIds.ShopDiamonds] = Tab(MainTab.Shop, (-1, 2, true)),
        [SystemIds.ShopExchange] = Tab(MainTab.Shop, (-1, 3, false)),
        [SystemIds.ShopBlueDiamonds] = Tab(MainTab.Shop, (-1, 4, true)),
        [SystemIds.BigMapTab] = Tab(MainTab.BigMap),
        [SystemIds.RolePieceLottery] = Tab(MainTab.BigMap, null, nameof(UIRolePieceLotteryView)),
        [SystemIds.Activities] = _ => CloseOthers(),
        [SystemIds.Stronghold] = _ => MSG_GAMESTATE_TRANS_2_HUNT.Post(1),
        [SystemIds.Mining] = ToMining,
        [SystemIds.DailyRecharge] = ToDailyRecharge,
        [SystemIds.RoleCardGacha] = ToRoleCardGacha,
        ["jokers"] = ToJokerPieces,
    };

    private Routine? _pending;

    private static UIManager Manager => UIManager.GetInstance();

    /// <summary>Whether a jump to this id leads anywhere, be it still locked.</summary>
    public static bool Exists(string systemId) => OwnJumps.ContainsKey(systemId) || BuiltInJumps.ContainsKey(systemId);

    /// <summary>
    /// Says why a locked system is locked; else returns to the right game state and jumps once that has had its frame. Answers whether it
    /// jumps.
    /// </summary>
    public bool Jump(string systemId, object? args)
    {
        if (TableDatas.HasID_SystemOpen(systemId) && !SystemManagement.IsSystemOpen(systemId))
        {
            UICommonTools.ShowUnlockTips(systemId);
            return false;
        }

        var isThemed = GameConstants.GameInterface_ActivityTheme.Contains(systemId);
        if (!RequestState(isThemed))
        {
            return false;
        }

        _pending?.Stop();
        _pending = Routine.Start(JumpNextFrame(systemId, args, isThemed), SingletonManager.UserScope);
        return true;
    }

    [GameStep(GamePhase.Start, 9, 2)]
    internal void ListenToTutorial() => MSG_TUTORIAL_OPEN_VIEW.Listen(SingletonManager.GameScope, systemId =>
    {
        if (!string.IsNullOrEmpty(systemId))
        {
            Jump(systemId, null);
        }
    });

    private static bool RequestState(bool isThemed)
    {
        var state = GameControl.GetCurrentStateId();
        if (!isThemed && state != GameConstants.GAME_STATE_LEVEL)
        {
            MSG_GAMESTATE_TRANS_2_LEVEL.Post();
        }
        else if (isThemed && state != GameConstants.GAME_STATE_ACTIVITY_THEME)
        {
            return Battlefield.Theme.TryEnter();
        }

        return true;
    }

    private static System.Collections.IEnumerator JumpNextFrame(string systemId, object? args, bool isThemed)
    {
        yield return null;

        // A tap in between may have entered a mode, whose screen would be closed with nothing in its place.
        if (!isThemed && GameControl.GetInstance().GameStateMachine.CurrentState is ModeState)
        {
            yield break;
        }

        (OwnJumps.GetValueOrDefault(systemId) ?? BuiltInJumps.GetValueOrDefault(systemId))?.Invoke(args);
    }

    private static void CloseOthers() => UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();

    private static Action<object?> View(string name) => _ =>
    {
        CloseOthers();
        Manager.Open(name);
    };

    private static Action<object?> Tab(MainTab tab, object? argument = null, string? view = null) => _ =>
    {
        CloseOthers();
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)tab, argument);
        if (view != null)
        {
            Manager.Open(view);
        }
    };

    private static void ToMining(object? args)
    {
        CloseOthers();
        MSG_GAMESTATE_TRANS_2_MINING.Post();
    }

    // For the hero whose promotion lacks pieces.
    private static void ToJokerPieces(object? args)
    {
        if (Manager.PanelIsOpen<UIRolePromoteView>())
        {
            Manager.GetPanelView<UIRolePromoteView>().OpenConversion();
        }
    }

    private static void ToDailyRecharge(object? args)
    {
        Manager.Close<UILackView>();
        Manager.Open<UIChargeDayView>();
    }

    private static void ToRoleCardGacha(object? args)
    {
        View(nameof(UIGachaRoleCardView))(args);
        BIEventHelper.SendGachaJoin("1");
    }
}
