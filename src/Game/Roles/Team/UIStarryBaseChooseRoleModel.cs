namespace Game.Roles;

/// <summary>A lineup to choose.</summary>
public sealed class UIStarryBaseChooseRoleModel(
    eChooseRoleTAG resultTag,
    int selectedQuantity,
    List<int> selectedRoleIDs,
    Action<eChooseRoleTAG, List<int>>? onSelectedDoneCB = null,
    Action? onActiveCloseCB = null) : UIModel
{
    public eChooseRoleTAG Result_TAG { get; } = resultTag;

    /// <summary>The number of places.</summary>
    public int selectedQuantity { get; } = selectedQuantity;

    /// <summary>Edited in place, so the opener sees the changes even when the player leaves without saving.</summary>
    public List<int> selectedRoleIDs { get; } = selectedRoleIDs;

    /// <summary>The candidates; none means every hero.</summary>
    public List<int>? allRoleIDs { get; set; }

    /// <summary>How many places, from the first on, name their turn in the fight.</summary>
    public int ShowBattlePositionQuality { get; set; }

    /// <summary>The type of the star to defend; 0 for none.</summary>
    public int starType { get; set; }

    public int constellationTowerId { get; set; }

    /// <summary>The key of the rules; empty for those of PvP.</summary>
    public string ContentStr { get; set; } = "";

    public Action<eChooseRoleTAG, List<int>>? OnSelectedDoneCB { get; } = onSelectedDoneCB;

    /// <summary>Runs when the player leaves without saving.</summary>
    public Action? OnActiveCloseCB { get; } = onActiveCloseCB;
}
