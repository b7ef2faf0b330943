namespace Game.Modes.BlocWar;

public sealed class UIBlocWarChooseRoleModel(Action<eChooseRoleTAG, List<int>> onSelectedDoneCB)
    : ChooseRoleModel(eChooseRoleTAG.BlocWar_Roles, MaxRoleCount, [], onSelectedDoneCB, null)
{
    private const int MaxRoleCount = 4;
}
