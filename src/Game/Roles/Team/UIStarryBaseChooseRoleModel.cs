namespace Game.Roles;

/// <summary>A lineup for a mode that fights by PvP power.</summary>
public sealed class UIStarryBaseChooseRoleModel(
    eChooseRoleTAG resultTag,
    int selectedQuantity,
    List<int> selectedRoleIDs,
    Action<eChooseRoleTAG, List<int>>? onSelectedDoneCB = null,
    Action? onActiveCloseCB = null)
    : ChooseRoleModel(resultTag, selectedQuantity, selectedRoleIDs, onSelectedDoneCB, onActiveCloseCB)
{
    /// <summary>The type of the star to defend; 0 for none.</summary>
    public int starType { get; set; }

    public int constellationTowerId { get; set; }

    /// <summary>Whether the fight begins once the lineup is chosen, as the button then says.</summary>
    public bool StartsFight { get; init; }

    /// <summary>The key of the rules; empty for those of PvP.</summary>
    public string ContentStr { get; set; } = "";
}
