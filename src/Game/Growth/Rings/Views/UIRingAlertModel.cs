/*
 * Carries the instance id of the ring awaiting confirmation.
 */
namespace Game.Growth;

public sealed class UIRingAlertModel(int instanceID) : UIModel
{
    public int InstanceID => instanceID;
}
