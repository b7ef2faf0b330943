/*
 * Numbers four ring actions explicitly, from 1 to 4.
 */
namespace Game.Growth;

public enum eRingOperateType
{
    openView = 1,
    Equip = 2,
    Decompose = 3,
    Enhance = 4,
}
