/*
 * Selects the edit a Customization makes; ToJson writes these names, so renaming one breaks saved
 * files.
 */
namespace Game.Battle;

public enum CustomizationType
{
    ReplaceNode = 0,
    AddChild = 1,
    RemoveNode = 2,
    SetBuildingId = 3,
    SetMonsterIds = 4,
    SetLocalPosition = 5,
    CopyNode = 6,
    SetSpawnCount = 7,
    MonsterSpawnValid = 8,
    SetCustomSpawnId = 9,
    SetSpawnTime = 10,
}
