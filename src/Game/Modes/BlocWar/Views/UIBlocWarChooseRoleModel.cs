/*
 * Configures the shared role picker for the bloc war, with four as its role count.
 */
namespace Game.Modes.BlocWar;

public sealed class UIBlocWarChooseRoleModel : ChooseRoleModel
{
    private const int MaxRoleCount = 4;

    public UIBlocWarChooseRoleModel(Action<eChooseRoleTAG, List<int>> onSelectedDoneCB)
        : base(eChooseRoleTAG.BlocWar_Roles, MaxRoleCount, [], onSelectedDoneCB, null) => ShowBattlePositionQuality = MaxRoleCount;
}
