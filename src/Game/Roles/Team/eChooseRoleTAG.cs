/*
 * Tells a lineup picker its purpose; the PvP-power picker shows its constellation only for
 * TowerRunning_Roles.
 */
namespace Game.Roles;

/// <summary>What a lineup is for.</summary>
public enum eChooseRoleTAG
{
    Manor_Attacking_Roles = 0,
    StarryBase_Attacking_Roles = 1,
    StarryBase_Defensive_Roles = 2,
    DestoryBuilding_Roles = 3,
    Lord_Roles = 4,
    TowerRunning_Roles = 5,
    BlocWar_Roles = 6,
    UnionBoss_Roles = 7,
}
