namespace Game.Players;

/// <summary>The timed privileges that a player can hold. The numbers are saved.</summary>
public enum GlobalBuffType
{
    DeleteAD = 2,
    DungeonFarmQuickly = 3,
    RapidMining = 4,
    AutoBlessing = 5,
    AlchemyRefreshTimes = 6,
    AlchemyReagentProductions = 7,
    SlimeRapidGrowth = 8,
    SlimeAssaultDungeonRefresh = 9,
    Vip28Days = 11,
    FishVip = 12,
    FishAutoDelegate = 13,
    HolyVip = 14,
    HolyVip2 = 15,
    ManorVip = 17,
    ManorVip_OutputAddition = 18,
    ManorVip_OnHookAward = 19,
    ManorVip_Dice = 20,
    ManorVip_Sweep = 21,
    FishVip2 = 22,
    GachaRoleCardVip = 25,
}
