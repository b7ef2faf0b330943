namespace Game.Roles;

/// <summary>A lineup to choose, for whichever picker is opened with it.</summary>
public abstract class ChooseRoleModel(
    eChooseRoleTAG resultTag,
    int selectedQuantity,
    List<int> selectedRoleIDs,
    Action<eChooseRoleTAG, List<int>>? onSelectedDoneCB,
    Action? onActiveCloseCB) : UIModel
{
    public eChooseRoleTAG Result_TAG { get; } = resultTag;

    /// <summary>The view file of the place that the team gathers in.</summary>
    public string Ground => Result_TAG switch
    {
        eChooseRoleTAG.Manor_Attacking_Roles => "ManorGarden",
        eChooseRoleTAG.DestoryBuilding_Roles => "SkylineGround",
        eChooseRoleTAG.Lord_Roles => "LordHall",
        eChooseRoleTAG.BlocWar_Roles => "BlocCamp",
        eChooseRoleTAG.UnionBoss_Roles => "UnionYard",
        _ => "MoonGround",
    };

    /// <summary>The number of places.</summary>
    public int selectedQuantity { get; } = selectedQuantity;

    /// <summary>Edited in place, so the opener sees the changes even when the player leaves without saving.</summary>
    public List<int> selectedRoleIDs { get; } = selectedRoleIDs;

    /// <summary>The candidates; none means every hero.</summary>
    public List<int>? allRoleIDs { get; set; }

    /// <summary>How many places, from the first on, name their turn in the fight.</summary>
    public int ShowBattlePositionQuality { get; set; }

    public Action<eChooseRoleTAG, List<int>>? OnSelectedDoneCB { get; } = onSelectedDoneCB;

    /// <summary>Runs when the player leaves without saving.</summary>
    public Action? OnActiveCloseCB { get; } = onActiveCloseCB;

    /// <summary>Hands the lineup to the opener, and to whoever else listens for one.</summary>
    public void Finish()
    {
        OnSelectedDoneCB?.Invoke(Result_TAG, selectedRoleIDs);
        MSG_STARRY_BASE_CHOOSE_ROLES_RESULT.Post(Result_TAG, selectedRoleIDs);
    }
}
