/*
 * Selects which GroupAttributeTable rows form one attribute's run of levels.
 */
namespace Game.Modes.BlocWar;

public enum FactionclashAttributeType
{
    Strength = 1,
    Damage = 2,
    Defense = 3,
}
