namespace Game.Battle;

/// <summary>What a passive skill or an aura waits for.</summary>
public enum TriggerType
{
    NONE = 1,
    PARTNER_TAG_COUNT = 2,
    USE_ANY_ITEM_SKILL = 3,
    USE_TARGET_ITEM_SKILL = 4,
    PLAYER_ATTACKED = 5,
    PARTNER_TAG_ATTACK = 6,
    TIME_AFTER_RESET = 7,
    HP_LESS_THAN = 8,
    BlocWar_Hp_Change = 9,
}
