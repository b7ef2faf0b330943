/*
 * Runs the debug console's commands through the dispatcher, as typed text, and checks what they
 * answer or change. Run looks up a command's row in ConsoleConfig, dispatches it and turns an
 * exception into its message, so a failure can be compared like an answer. Effects pairs commands
 * with a reader of the state they should alter, and one test reads that state before and after
 * each. Commands that only report are checked by a part of their answer. The game state is shared
 * along the whole list of effects, so its order matters.
 */
using Game.Debug;
using Game.Events.Holy;
using Game.Events.Sheep;
using Game.Events.Stomp;
using Game.Modes.Arena;
using Game.Modes.Dungeons;
using Game.Modes.Fishing;
using Game.Modes.StarryBase;
using Game.Modes.Urban;
using static Game.Debug.CommandType;

namespace Game.Tests.Debug;

public sealed class ConsoleTests : PlayTest
{
    private readonly ConsoleConfig _config = new();
    private readonly ConsoleCommandDispatcher _dispatcher = new();

    /// <summary>
    /// Without debug mode the dispatcher refuses commands, as APlayersBuildRunsNoCommand shows.
    /// </summary>
    public ConsoleTests() => GameConstants.DEBUG_MODEL = true;

    [Fact]
    public void EveryCommandHasItsRowAndSomethingThatRunsIt()
    {
        var runners = Handlers.Find<RunsAttribute, CommandType, Action<CommandRun>>(mark => mark.Type);

        // Comparing ordered lists, not sets, also catches a type with two rows, on which Single in
        // Run would throw.
        Assert.Equal(Enum.GetValues<CommandType>(), _config.commonds.Select(command => command.type).Order());
        // Left over here are types for which no method marked with RunsAttribute was found.
        Assert.Equal([], Enum.GetValues<CommandType>().Except(runners.Keys));
    }

    /// <summary>
    /// The rows cover too few parameters, too many, one that is no integer, a missing one and a
    /// value out of range. Parameters are numbered from 1 in the answers, so "many" is the second.
    /// </summary>
    [Theory]
    [InlineData(增加道具, "4001", "参数个数错误, 需要至少2个参数")]
    [InlineData(技能调试, " 1 ", "参数个数错误, 参数上线是0个参数")]
    [InlineData(操作代币, "1001 many", "参数2不是整数：many")]
    [InlineData(登录指定USERID, "", "参数1缺失")]
    [InlineData(调整倍速速率, "1 -3", "The rate")]
    public void AWrongParameterIsNamedAndChangesNothing(CommandType type, string parameters, string answer)
    {
        var diamonds = CoinProxy.GetInstance().GetNumber(1001);

        Assert.StartsWith(answer, Run(type, parameters));
        // Neither the balance nor the game speed may have moved, whichever command was refused.
        Assert.Equal(diamonds, CoinProxy.GetInstance().GetNumber(1001));
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void EveryCommandDoesWhatItSays()
    {
        // Many effects need a system that is open, so this has to run before the list is read.
        Run(开启系统);
        Run(新手引导开关, "0");
        Game.Play(1);
        List<string> idle = [];
        // Effects is an iterator: each entry is built only when the loop reaches it, after the
        // commands before it have run.
        foreach (var (type, parameters, read) in Effects())
        {
            var before = read();
            var answer = Run(type, parameters);
            // Boxed values and tuples are compared by content. A reader that returned the same
            // changed collection twice would look idle, which is why the readers give counts,
            // flags or numbers.
            if (Equals(before, read()))
            {
                idle.Add($"{type} {parameters}: {answer}");
            }

            // Two commands open the same popup. If it stayed open, the reader of the second would
            // be true beforehand and the command would seem to do nothing.
            Views.CloseAllWithoutSome(UIManagerExtension.DefaultMainViewsNameList);
        }

        // Idle commands are collected first, so that one run names them all together with their
        // answers.
        Assert.True(idle.Count == 0, "Nothing came of\n" + string.Join("\n", idle));
    }

    /// <summary>
    /// These are checked by their text, because Effects would need a change of state to notice
    /// them. A fragment is enough, as the rest depends on the state of the game.
    /// </summary>
    [Theory]
    [InlineData(GM时间, "0", "当前服务器时间")]
    [InlineData(调整出生日, "", "现登录天数：0")]
    [InlineData(输出_系统提供属性参数列表, "1 101 100", "(1). >>> 系统类型: ")]
    [InlineData(输出_场内角色属性值列表, "1 100", "101 = ")]
    [InlineData(装备的技能, "", "10001")]
    [InlineData(钓鱼属性, "", "属性ID：303")]
    [InlineData(钓鱼关卡概率, "", "名称：大型鱼")]
    public void ReportsAreAnswered(CommandType type, string parameters, string part) => Assert.Contains(part, Run(type, parameters));

    [Fact]
    public void APlayersBuildRunsNoCommand()
    {
        // Undoes the constructor's setting for this test alone.
        GameConstants.DEBUG_MODEL = false;

        Assert.Equal("无效命令", Run(恢复购买测试, "starry_vip"));
    }

    /// <summary>
    /// Lists a command, its parameters and a reader for each effect. An entry must find its state
    /// not yet in the wanted condition, so entries that prepare or undo one another have to keep
    /// their places.
    /// </summary>
    private static IEnumerable<(CommandType, string, Func<object?>)> Effects()
    {
        var wallet = CoinProxy.GetInstance();
        yield return (操作代币, "1001 50", () => wallet.GetNumber(1001));
        yield return (操作代币, "1001 -5 1", () => wallet.GetNumber(1001));
        // Here the number of operations is read, not the balance.
        yield return (操作代币, "1000 3 9", () => wallet.GetOperationCount(1000));
        yield return (增加道具, "4001 2", () => PropProxy.GetInstance().GetPropLevel_CountItem(4001));
        yield return (增加宝石, "5001 2", () => PropProxy.GetInstance().GetPropLevel_CountItem(5001));
        yield return (批量增加道具, "", () => PropProxy.GetInstance().GetPropLevel_CountItem(4002));
        yield return (增加背包内道具, "17000001 3", () => BackpackProxy.GetInstance().GetCommonItemNumer(17000001));
        yield return (掉落, "12301", () => Views.PanelIsOpen<UIInfoDropRewardView>());
        yield return (VIP增加经验, "7", () => SystemsManager.GetInstance().PrivilegeSystem.Exp);
        // The four types share one reader, so each has to add an entry of its own to the count.
        foreach (var type in new[] { 增加头像样式, 增加头像框样式, 增加称号框样式, 增加昵称颜色样式 })
        {
            yield return (type, "", () => HeadProxy.GetInstance().Data.Id2ObtainTime.Count());
        }

        // Role 101 is added singly before the next command adds the rest; the other way round it
        // would be owned already.
        yield return (增加主角色, "101", () => RoleProxy.GetInstance().IsOwnThisRole(101));
        yield return (增加主角色, "", () => RoleProxy.GetInstance().GetAllOwnedRoleCount());
        yield return (增加角色碎片, "105 3", () => RoleProxy.GetInstance().GetRolePiece(105));
        // Takes back the three pieces just added, so it relies on the entry before it.
        yield return (增加角色碎片, "105 -3", () => RoleProxy.GetInstance().GetRolePiece(105));
        yield return (RoleMaxLevel, "0", () => RoleProxy.GetInstance().GetTotleExp(105));
        yield return (翅膀, "2", () => WingProxy.GetInstance().IsOwnedOneAvatar(2));
        // The id in the text is looked up when this entry is reached, since it comes from the
        // running game.
        yield return (添加灵宠碎片, $"{HolyRuntime.Current.mystics[0].id} 4", () => HolyRuntime.Current.mystics[0].piece);
        yield return (不承受伤害, "", () => GameConstants.DEBUG_GM_LOCK_ROLE_HP);
        yield return (无敌, "3", () => (GameConstants.DEBUG_GM_LOCK_ROLE_HP, GameConstants.DEBUG_GM_UNSTOPPABLE));
        yield return (变更属性, "101 7 5", () => SystemsManager.Current.MainRoleProperty![101]);
        yield return (调整倍速速率, "1 2.5", () => Time.Scale);
        yield return (FPS, "60", () => Time.TargetFrameRate);
        yield return (开启副本难度, "2 3", () => DungeonProxy.GetInstance().GetMaxCompletedLevel(2));
        yield return (地牢直接通关, "1", () => EndlessDungeonProxy.GetInstance().GetCompletedLayer());
        yield return (向后跳主线任务, "30", () => TaskSystem.GetInstance().CurrentID_mainTask);
        yield return (任务全完成, "1", () => TaskSystem.GetInstance().TaskCheckFunction.Task_GM);
        yield return (登录指定USERID, "abc", () => AccountSDKProxy.GetInstance().gm_userid);
        yield return (设置media_source, "web", () => BISystem.GetInstance().GetAf("media_source"));
        yield return (设置campaign, "spring", () => BISystem.GetInstance().GetAf("campaign"));
        yield return (版本服务器设置, "3 1", () => Upgrade.URLNew);
        yield return (开通免广告特权, "1", () => AdProxy.GetInstance().IsAdVip);
        yield return (登出, "", () => Views.PanelIsOpen<UICommonPopupTipsView>());
        yield return (发送通知, "100", () => Views.PanelIsOpen<UICommonPopupTipsView>());
        yield return (GM时间, "3600", () => ServerTimeManager.Instance.GMTimeOffset);
        // Only visible because the entry before has set an offset of 3600.
        yield return (GM重置时间, "", () => ServerTimeManager.Instance.GMTimeOffset);
        yield return (调整出生日, "12", () => TimeProxy.GetInstance().GetDaysFromFirstPlay());
        yield return (技能调试, "", () => Views.PanelIsOpen<UIGMSkillView>());
        yield return (打开竞技场, "", () => Views.PanelIsOpen<UIArenaRankView>());
        yield return (打开多语言测试界面, "", () => Views.PanelIsOpen<UITestLocalizationTextView>());
        yield return (打开主角抽卡, "", () => Views.PanelIsOpen<UIRolePieceLotteryView>());
        yield return (钓鱼到渔船, "2900112 35.5", () => FishProxy.GetInstance().Hold.Count);
        yield return (解锁钓鱼每日订单任务, "", () => FishDailyTaskProxy.GetInstance().Data.UnlockedTaskIDs.Count());
        yield return (解锁渔场, "", () => FishPondProxy.GetInstance().Data.UnlockedFishPondIDs.Count());
        yield return (钓鱼修改初始属性, "303 4.5", () => FishingAttributeManager.GetValue(FishingAttribute.LUCK));
        yield return (钓鱼_向餐厅仓库加鱼, "2900111 12 2", () => FishRestaurantProxy.GetInstance().Fishes.Count());
        yield return (钓鱼_向餐厅仓库加鱼_批量, "", () => FishRestaurantProxy.GetInstance().Fishes.Count());
        yield return (放入水族箱, "2900111", () => Views.PanelIsOpen<UIFishbowlDetailView>());
        yield return (都市大作战解锁全章节, "", () => GameConstants.DEBUG_GM_URBAN_UNLOCK_ALL_CHAPTERS);
        yield return (都市大作战完成全部章节, "", () => UrbanChapterListProxy.GetInstance().GetCompletedChapters().Count());
        // Needs the chapters completed by the entry before, or there would be nothing to clear.
        yield return (清除都市大作战存档, "", () => UrbanChapterListProxy.GetInstance().GetCompletedChapters().Count());
        yield return (CommandType.PVPShop, "", () => Views.PanelIsOpen<UIMonsterStompPackageView>());
        yield return (设置星球大战段位, "3", () => StarryBaseProxy.GetInstance().CurrentTier);
        yield return (zazu快进关卡, "4", () => SheepLevelSelectProxy.GetInstance().Data.CompletedLevel);
    }

    /// <summary>
    /// The lookup lies inside the try as well, so a missing or doubled row also comes back as a
    /// message.
    /// </summary>
    private string Run(CommandType type, string parameters = "")
    {
        try
        {
            return _dispatcher.Dispatch(_config.commonds.Single(command => command.type == type), parameters);
        }
        catch (Exception exception)
        {
            return exception.Message;
        }
    }
}
