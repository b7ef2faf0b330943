/*
 * Draws a gate for each listed dungeon and sends a tap to whatever that dungeon's state calls for.
 * Opening the tab, a change of keys and a newly opened system all redraw the gates through
 * RefreshLocalizationFunction, which hands each one to ShowGate. Dungeon pop-ups call the static
 * Show to switch the main tab to this page, naming the dungeon by its unlock id. ModelFor puts
 * such an id into the model, and BringIntoView scrolls to the gate that carries it.
 */
namespace Game.Modes.Dungeons;

/// <summary>The dungeon tab: one poster for each dungeon.</summary>
public sealed class UIDungeonView : UIBaseView<UIDungeonComponents, UIDungeonModel>, IMainTabPage
{
    protected override UIDungeonModel DefaultModel => new(0);

    private static UIManager Views => UIManager.GetInstance();

    /// <summary>Brings the hub up behind a dungeon's pop-ups.</summary>
    public static void Show(int levelType)
    {
        if (!Views.PanelIsOpen<UIDungeonView>())
        {
            // Unlock is text in the table but travels as a number; OnOpenFunction turns it back
            // into text to compare it.
            MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.Dungeon, UIHelper.ParseInt(Rows<DungeonType>.Get(levelType).Unlock));
        }
    }

    /// <summary>
    /// An argument that is missing or not an int becomes 0.
    /// </summary>
    public UIModel ModelFor(object? argument) => new UIDungeonModel(argument as int? ?? 0);

    /// <summary>
    /// Hands over the method itself, not its answer, so the red dot can be worked out anew whenever
    /// it is asked for.
    /// </summary>
    [GameStep(GamePhase.Start, 22)]
    internal static void AddRedpoint() => MainTabRedpoints.GetInstance().Add(MainTab.Dungeon, HasRedpoint);

    /// <summary>Counts down to midnight, when the free keys come back.</summary>
    public static void ShowKeyClock(CountDownLabel label) =>
        label.CountDown(() => TimeHelper.SecondsToNewDay, TimeHelper.GeneralTimeFormat_2Parts, "副本界面文字key02");

    protected override void OnOpenFunction()
    {
        ShowKeyClock(Ui.KeyClock);
        MSG_KEY_MODIFY.Listen(OpenScope, (_, _) => RefreshLocalizationFunction());
        MSG_SYSTEM_OPEN.Listen(OpenScope, (systemID, _) => BringIntoView(systemID));
        MSG_FLYING_COIN.Listen(OpenScope, OnFlyingCoin);
        BringIntoView($"{Model.InstanceItemMark}");
        // Has to follow BringIntoView, whose refresh fills the gates that are animated here.
        UIMotion.Cascade(Ui.Gates.Select(gate => (Node)gate.Root));
    }

    protected override void RefreshLocalizationFunction() => Ui.Gates.Show([.. DungeonType.Listed], ShowGate);

    /// <summary>
    /// Looks through all rows and not just the listed ones, stopping at the first that wants a dot.
    /// </summary>
    private static bool HasRedpoint()
    {
        var types = Rows<DungeonType>.All;
        for (var i = 0; i < types.Count; i++)
        {
            if (types[i].HasRedpoint)
            {
                return true;
            }
        }

        return false;
    }

    private static void ShowGate(UIDungeonComponents.Gate gate, DungeonType type)
    {
        gate.Root.Name = $"Gate{type.ID}";
        gate.Poster.Show(type, type.TypeBG, type.Icon);
        gate.Title.Key = type.Name;
        gate.Dot.Show(RedpointNode.PointFor(type.HasRedpoint, type.OffersKey));
        gate.Lock.Active = !type.IsOpen;
        gate.Enter.Active = type.IsOpen;
        gate.Condition.Key = TableDatas.GetRow("system_open", type.Unlock).Text("Key");
        DungeonPoster.ShowEnter(gate.Enter, type);
        // Set and not Add, because ShowGate runs again on each refresh and added handlers would
        // pile up, opening several views on one tap.
        gate.Enter.Clicked.Set(() => Enter(type));
        gate.Help.Clicked.Set(() =>
            Views.Open<UIInfoView>(new UIInfoModel { TitleKey = type.Name, ContentKey = type.Describe, BtnKey = "副本界面文字key06" }));
    }

    /// <summary>
    /// The order matters. A fight going on blocks everything; an unfinished run is judged or
    /// resumed without asking for a key; after that a key is needed. A dungeon without a key but
    /// with a film still opens the choice, since its enter button is where the film is offered.
    /// </summary>
    private static void Enter(DungeonType type)
    {
        if (DungeonType.IsAnyFought)
        {
            UICommonTools.ShowTips("dungeon_busy");
        }
        else if (type.IsUnderWay && AssaultDungeonProxy.GetInstance().GetFirstLivingRoleIndex() < 0)
        {
            // The game was closed between the fall of the last hero and the judgement.
            UIAssaultDungeonHelper.FinalSettlement(DungeonSettlementResult.Failed);
        }
        else if (type.IsUnderWay)
        {
            Views.Open<UIAssaultDungeonChooseTagView>(new UIAssaultDungeonChooseTagModel());
        }
        else if (type.HasKey || type.OffersKey)
        {
            Views.Open<UIDungeonChooseView>(new UIDungeonChooseModel(type.ID) { ignorePopupQueue = true });
        }
        else
        {
            UILackView.Show(type.TicketID);
        }
    }

    private void OnFlyingCoin(int coin, int count, Vector2 start, bool flyingInUI)
    {
        // Other coins are left alone; these two fly to the party display.
        if (coin is GameConstants.CURRENCY_TYPE_ACTIVITY_COPY_PARTY_1 or GameConstants.CURRENCY_TYPE_ACTIVITY_COPY_PARTY_2)
        {
            Ui.Party.Catch(coin, count, start);
        }
    }

    private void BringIntoView(string systemID)
    {
        // Drawn first, so that a gate exists for the index found below.
        RefreshLocalizationFunction();
        // The index comes from Listed but is used on Ui.Gates, so both must keep the same order.
        // An unknown id gives -1 and nothing scrolls.
        if (DungeonType.Listed.ToList().FindIndex(type => type.Unlock == systemID) is >= 0 and var index)
        {
            OpenScope.After(1, () => Ui.Scroller.StartSlide(Ui.Gates[index].Root).OwnedBy(OpenScope));
        }
    }
}
