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
}
