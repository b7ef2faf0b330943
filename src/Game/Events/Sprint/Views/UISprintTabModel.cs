/*
 * Carries the sprint's own record, not its id, into UISprintTabView.
 */
namespace Game.Events.Sprint;

public sealed class UISprintTabModel(RTSSprintData rtsData) : UIModel
{
    public RTSSprintData RtsData { get; } = rtsData;
}
