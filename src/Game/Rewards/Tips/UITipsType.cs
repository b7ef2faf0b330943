namespace Game.Rewards;

/// <summary>The kinds of tips; <see cref="UITipsHelper"/> says which arguments each takes.</summary>
public enum UITipsType
{
    ExclusiveTips,
    PropTips,
    EquipmentTips,
    SkillTips,
    PartnerTips,
    SocketGemTips,
    CurrencyTips,
    CommonTips_WithSingleIcon,
    RoleTips,
    CommonPopupTips,
    SpecialProductTips,
    FishBait,
    MysticPiece,
    DropBag,
    DropBag_Posible,
    RemainsTips,
    ActivityMystic,
    Wing,
    Text,
    Toy,
    CommonItem,
    Avatar,

    /// <summary>What a currency is called, and the ways to more, for a player who is short of it.</summary>
    Shortage,

    /// <summary>The same for a player who only asked.</summary>
    WaysToMore,
}
