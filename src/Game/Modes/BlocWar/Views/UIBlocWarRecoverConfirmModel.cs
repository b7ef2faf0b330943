/*
 * Carries the hero to recover and the action to run on confirmation.
 */
namespace Game.Modes.BlocWar;

public sealed class UIBlocWarRecoverConfirmModel(int roleID, Action onConfirm) : UIModel
{
    public int RoleID { get; } = roleID;

    public Action OnClickConfirm { get; } = onConfirm;
}
