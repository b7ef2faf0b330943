namespace Game.Union;

/// <summary>A team to choose against the boss that is attacked.</summary>
public sealed class UIUnionBossChooseRoleModel(
    eChooseRoleTAG resultTag,
    int selectedQuantity,
    List<int> selectedRoleIDs,
    Action<eChooseRoleTAG, List<int>> onSelectedDoneCB,
    Action? onActiveCloseCB = null)
    : ChooseRoleModel(resultTag, selectedQuantity, selectedRoleIDs, onSelectedDoneCB, onActiveCloseCB);
