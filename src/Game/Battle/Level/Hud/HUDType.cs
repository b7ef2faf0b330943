/*
 * Kinds of HUD content; HUDIconText picks a floating text's style and wording by them.
 */
namespace Game.Battle;

public enum HUDType
{
    None = 0,
    FloatDamageNumber = 1,
    HealthPoint = 2,
    FloatMissText = 3,
    FloatAbsorbText = 4,
    DeathSkill = 5,
    Max = 6,
}
