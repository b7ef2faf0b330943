using Game.Modes.Dungeons;
using static Game.Save.CurrencyObtainPass;

namespace Bot;

/// <summary>What a player does at a place, and how it pays.</summary>
/// <param name="Taps">Buttons, or what holds them, by name. Of several the one is next that was tapped least, and then the later.</param>
/// <param name="Pays">Where the currencies come from that are to be had there.</param>
public sealed record Custom(string Taps, params CurrencyObtainPass[] Pays)
{
    // Most places ask for a tap on one of these sooner or later.
    private const string Common = "Go Start Play Enter Challenge Fight Battle Save Cards Confirm Collect Claim";

    private const string Fishing = "Close Understood Area Sail Pond HandIn Keep Unload Fill Feed Sell";

    // Both have a second door in the list of events.
    private static readonly Custom Tower = new("Team", 爬塔), Skyline = new("EnterBtn Chest", 活动_战斗);

    private static readonly Dictionary<string, Custom> Known = new()
    {
        ["FloorMining"] = new("Board", 挖矿, 矿井深度, 矿井使用斧子數量),
        ["FloorStronghold"] = new("Open Add Troops Recall", 部落),
        ["FloorUnion"] = new("QuickJoin Boss Attack", 联盟, 联盟Boss),
        ["UIArenaEntryView"] = new("Act", 竞技场, PVP),
        ["UIIAmKingEntryView"] = new("GetSlave Rescue Act Mail ReceiveAll", 领主),
        ["UITowerEntryView"] = Tower,
        ["UIConstellationTowerEntryView"] = new("Tower Sweep Leave", 星座爬塔),
        ["UIEndlessDungonEntryView"] = new("", 无尽地牢),
        ["UICityWarEntryView"] = new("Chapter Use Buff Choose Continue Surface", 都市大作战, 首绑奖励),
        ["UIManorEntryView"] = new("Throw House Build Upgrade", 庄园, 庄园活动),
        ["UIStarryBaseEntryView"] = new("Star Slots Occupy Seize", 星空基地),
        ["UIDestroyBuildingEntryView"] = Skyline,
        ["UIBlocWarEntryView"] = new("EnterBtn", 阵营活动),
        ["Gate2"] = new("Previous", 副本),
        ["Gate3"] = new("Previous", 副本),
        ["Gate4"] = new("Previous", 副本),
        ["Gate5"] = new("Previous", 副本),
        ["Gate7"] = new("Tag", 副本) { Prizes = nameof(UIAssaultDungeonResultView) },
        ["UIFishingEntryView"] = new(Fishing, 钓鱼后界面, 钓鱼_餐厅, 水族箱, 钓鱼每日订单任务, 钓鱼飞行宝箱),
        ["UISprintEntryView"] = new("Action", 冲刺活动),
        ["UIMonsterStompEntryView"] = new("DailyTask Play Leave MonsterStompScene Next", 怪兽踩踏),
        ["UIPurchaseEventSheepEntryView"] = new("DailyTask Play Leave Card", zazu, 活动羊),
        ["UISheepEntryView"] = new("", zazu, 活动羊),
        ["UIActivityThemeEntryView"] = new("Buy Bar Learn Award", 周期主题活动),
        ["UIRiReEntryView"] = new("Tasks", RiRe),
        ["UIPayRewardEntryView"] = new("", 打地鼠累计充值),
        ["Activity10101"] = new("CollectAll", 七日任务),
        ["Activity10201"] = Skyline,
        ["Activity10301"] = new("", 成长任务),
        ["Activity10401"] = new("", 新手通行证),
        ["Activity10551"] = new("", 活动_疯狂派对),
        ["Activity10601"] = new("", 活动周),
        ["Activity10602"] = new("", 活动周),
        ["Activity10603"] = new("", 活动周),
        ["Activity10701"] = new("Key", 活动_战斗, 活动_商店),
        ["Activity10801"] = Tower,
        ["Activity10901"] = new("", 副本掉落活动) { PaysAt = "Gate2" },
        ["Activity11001"] = new($"Fish {Fishing}", 钓鱼活动),
        ["Holy"] = new("Tab2 Summon1", 圣境),
    };

    /// <summary>The window that hands out what is no currency.</summary>
    public string? Prizes { get; init; }

    /// <summary>The other place where it pays, once the player has read so.</summary>
    public string? PaysAt { get; init; }

    public IReadOnlyList<string> Steps { get; } = $"{Common} {Taps}".Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>A place that is not listed here gets looked at like any other, but nothing counts as its pay.</summary>
    public static Custom Of(string place) => Known.GetValueOrDefault(place) ?? new Custom("");
}
