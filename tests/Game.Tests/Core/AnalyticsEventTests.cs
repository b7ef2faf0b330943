/*
 * Tests which analytics events the booted game sends and the exact names, order and values of
 * their parameters. TestGame collects the product events, including those sent while booting, and
 * tests clear that list before the deed they look at. Nested recorders take the place of the
 * attribution and app-event services, so the tests can also tell what reached those. Expected
 * events are compared as text, which makes a changed parameter order fail too.
 */
using Game.Events.Fair;
using Game.Modes.Fishing;
using static Game.Config.GameConstants;
using static Game.Core.BIEventEnum;
using static Game.Core.BIEventHelper;

namespace Game.Tests;

public sealed class AnalyticsEventTests : IDisposable
{
    private readonly TestGame _game = TestGame.Boot();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ALoginReportsTheMembershipsInTheirOrder_AndFromThenOnTheWholeState()
    {
        string[] names = ["Login", "FishMember", "PetMember", "ManorMember"];

        // These events were sent while the game booted in the field initializer. FindAll keeps the
        // order of sending, so comparing the names checks the order as well.
        var sent = _game.Events.FindAll(sent => names.Contains(sent.Name));

        Assert.Equal(names, sent.Select(it => it.Name));
        // The key list is compared as one string: adding, dropping or moving a shared parameter
        // fails here.
        Assert.Equal(
            "playerid user_config user_server mongo_server cross_server_list equip_lead_id total_power total_power_log diamond glod "
            + "glod_log fish_pond_id theme_id player_day player_day_utc player_day_pst levelbig_id atk_lv hp_lv hprecovery_lv crt_lv "
            + "crtdamage_lv aspd_lv combo_two combo_three atk_ad_lv normalenemydamage_lv task_id vip_lv plots mining_mapid "
            + "battlepass_seasonid open_act app_id SdkUid advertising_id android_id",
            string.Join(' ', sent[0].Common.Keys));
        string[] some = ["fish_pond_id", "theme_id", "mining_mapid", "app_id"];
        // The types matter too: the pond and app ids are strings, while the theme and the mine map
        // are ints.
        Assert.Equal(["1", 1, -1, "1001"], some.Select(key => sent[0].Common[key]));
    }

    /// <summary>
    /// The deeds run in the order of the table and share one game, so earlier rows affect later
    /// ones. Level 10330 reports af_level_230 the first time and just detailed_level the second. An
    /// empty text means that the deed must report nothing, as with gold or a mail that is merely
    /// read.
    /// </summary>
    [Fact]
    public void EachDeedIsReportedWithItsParameters()
    {
        // Set after booting, so the names it collects come from the deeds below and not from the
        // login.
        var attribution = new Attribution();
        OutsideServices.Instance.Attribution = attribution;
        // Gives the currency rows a known start: 20 and 5 make the reported total 25, and spending
        // 5 brings it back to 20. Moving or adding a diamond deed changes these totals.
        Wallet.Data.Numbers[CURRENCY_TYPE_DIAMOND] = 20;
        (Action Deed, string Reported)[] table =
        [
            (() => Give(CURRENCY_TYPE_DIAMOND, 5),
                "Currency currency_type=1001 currency_consume=2 currency_amount=5 currency_source=Default currency_total=25"),
            (() => Wallet.TrySpend(CURRENCY_TYPE_DIAMOND, 5, CurrencyObtainPass.商店),
                "Currency currency_type=1001 currency_consume=1 currency_amount=-5 currency_source=商店 currency_total=20"),
            (() => Give(CURRENCY_TYPE_GOLD, 5), ""),
            (() => SendPassLevelEvent(10103, 3, 2, 1),
                "PassLevel levelId=10103 levelType=1 have_lead_sum=3 equip_lead_sum=2 dead_lead_sum=1"),
            (() => SendPassLevelEvent(10107, 3, 2, 1),
                "PassLevel levelId=10107 levelType=1 have_lead_sum=3 equip_lead_sum=2 dead_lead_sum=1"),
            (() => SendLevelJudged(10330), "af_level_230\ndetailed_level value=10330"),
            (() => SendLevelJudged(10330), "detailed_level value=10330"),
            (() => SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.RingDungeon), "af_system_unlock_ring"),
            (() => SendSocketGemEvent(eSocketGemOperation.OpenView), "Gem gem_grid=[1&0&0;2&0&0;3&0&0;4&0&0;5&0&0;6&0&0] gem_type=1"),
            (() => SendWindowShowEvent(eWindowShowID.ADFreePopupShlefID), "WindowShow window_id=9"),
            (() => SendPlayAdResultMsg(9101, ePlayAdResult.NotPlay, adInfo: null, isSendAward: false, ads_occupy_time: 3),
                "RewardVideoResult ads_source_id=9101 ads_result=4 AdUnitIdentifier= AdFormat= NetworkName= NetworkPlacement= Placement= "
                + "CreativeIdentifier= Revenue= RevenuePrecision= DspName= ecpm=0 ads_reward_status=2 ads_occupy_time=3"),
            (() => SendFishSop(eFishShopStep.EnterFishShop), "FishShop fishshop_step=1"),
            (() => SendFishSop(eFishShopStep.BuySomething, 7), "FishShop fishshop_step=2 fishshop_id=7"),
            (() => SendFishVipEvent(1), "FishMember fish_member_trigglers=1 fish_member_time=-1L"),
            (() => SendFishTackle(FishGearStep.Reforged, TackleType.Rod), "FishingGear fishinggear_type=3 fishinggear_id=1"),
            (() => MSG_MAIL_OPERATION.Post(RequestMailOperationType.Receive, ["welcome", ArenaMail.Season + "5"]),
                "Arena arena_main=0 arena_challenge=0 arena_weekly=1 arena_daily=0 arena_attack=0 arena_revenge=0"),
            (() => MSG_MAIL_OPERATION.Post(RequestMailOperationType.Read, [ArenaMail.Season + "5"]), ""),
            (() => SendHundredDayAwardEvent(1, 4), "Signin Signin_open=1 signin_day=4"),
            (() => UIVipViewHelper.SendVipBIEvent(VipBiEventType.ClickQuicklyFarm), "Member member_time=-1 member_triggers=3"),
            (() => SendRemain(SystemsManager.GetInstance().Remain.remains.Take(2)), "Remains remains_have=101,,0&102,,0"),
            (() => SendManorVipEvent(1), "ManorMember manor_member_time=-1 manor_member_triggers=1"),
            (() => SendEndlessDungeonShopEvent(eZombieShopStep.EnterShop), "ZombieShop zombieshop_step=1"),
            (() =>
            {
                // Without the theme's data the event has nothing to describe and must be left out
                // rather than fail.
                ActivityThemeProxy.GetInstance().DeleteItemData(1);
                SendActivityThemeEvent_Common(eActivityThemeCommonEventType.PassLevel);
            }, ""),
            (() => SendStarryEvent_EndOccupy(eEndOccupyType.LostStarryBase, -5, 0, 0),
                "Starry_4 starry_id=0 room_id_new= end_type=2 star_id=-5 star_type=-1 hold_time=0 remain_time=0 mine_coin=0"),
        ];

        foreach (var (deed, reported) in table)
        {
            // Drops what the previous deed sent, so a late or extra event is not counted for the
            // wrong row.
            _game.Events.Clear();
            deed();
            // Several events of one deed are joined by line breaks, as in the first report of
            // level 10330.
            Assert.Equal(reported, string.Join('\n', _game.Events));
        }

        // Both 10103 and 10107 sent PassLevel above, but just 10103 also goes to attribution under
        // its own name.
        Assert.Equal(["af_pass_level_10103"], attribution.Names.Where(name => name.StartsWith("af_pass_level", StringComparison.Ordinal)));
    }

    /// <summary>
    /// Attribution hears af_purchase for a real purchase and not for a test one. The app-event
    /// service gets a test purchase just while DEBUG_MODEL is on. The product event is sent in the
    /// three cases and carries istest.
    /// </summary>
    [Theory]
    [InlineData(true, true, "trackrevenue af_remove_ad", "purchase 14.99 TOY")]
    [InlineData(true, false, "trackrevenue af_remove_ad", "")]
    [InlineData(false, false, "trackrevenue af_purchase af_remove_ad", "purchase 14.99 TOY")]
    public void ATestPurchaseCountsForNobodyOutside(bool isTest, bool isDebug, string heard, string logged)
    {
        // Both recorders must be in place before the event is sent; they start empty for each
        // case, so the texts show this purchase alone.
        var (attribution, network) = (new Attribution(), new Network());
        (OutsideServices.Instance.Attribution, OutsideServices.Instance.AppEvents) = (attribution, network);
        DEBUG_MODEL = isDebug;
        var product = Rows<PaymentProductInfo>.Get("package10054010");
        // Removes the boot events, so that index 0 below is the revenue event.
        _game.Events.Clear();

        SendTrackrEvenueEvent(product, PlayMoneyTill.GetInstance().Describe(product), new StorePurchase("order", product.Key, isTest));

        Assert.Equal((heard, logged), (string.Join(' ', attribution.Names), network.Logged));
        // The product event gives prices in hundredths, 1499, where the app-event service gets
        // 14.99.
        Assert.Equal(
            "trackrevenue channel=Android accountcountry=us bi_item_id=package10054010 bi_item_name=Lifelong Pass usdprice=1499 "
            + $"price=1499 currency=TOY istest={isTest} istrial=False isscalp=False third_order_id=order status=0 "
            + $"position={_game.StateId} sourcetype=0 sourceid=10054010 playerid={User.UserID}",
            $"{_game.Events[0]}");
    }

    /// <summary>
    /// Keeps the names and drops the values, since the tests compare just which events arrived and
    /// in what order.
    /// </summary>
    private sealed class Attribution : AttributionService
    {
        public List<string> Names { get; } = [];

        public override void SendEvent(string name, IReadOnlyDictionary<string, string> values) => Names.Add(name);
    }

    private sealed class Network : AppEvents
    {
        public string Logged { get; private set; } = "";

        /// <summary>
        /// Appends instead of replacing, so a purchase logged twice would show. The invariant
        /// format keeps the point in 14.99 on machines with another culture.
        /// </summary>
        public override void LogPurchase(decimal price, string currency, IReadOnlyDictionary<string, object> parameters) =>
            Logged += FormattableString.Invariant($"purchase {price} {currency}");
    }
}
