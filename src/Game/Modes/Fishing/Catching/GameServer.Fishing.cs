/*
 * Ties one FishingKernel to the current user: the first request builds and readies it, the logic
 * step advances it, and a change of user drops it.
 */
using Game.Modes.Fishing;

namespace Game.Core;

public sealed partial class GameServer : IChangeUser
{
    private FishingKernel? _fishingKernelWrapper;

    /// <summary>The casts of the player who is logged in.</summary>
    public FishingKernel GetFishingKernelWrapper()
    {
        if (_fishingKernelWrapper == null)
        {
            _fishingKernelWrapper = new FishingKernel();
            _fishingKernelWrapper.Ready();
        }

        return _fishingKernelWrapper;
    }

    /// <summary>
    /// The next request builds a kernel that starts from the result saved at that time.
    /// </summary>
    public void ChangeUser() => _fishingKernelWrapper = null;

    [GameStep(GamePhase.StartUp, 23, 4)]
    private void BeginFishing() => GetFishingKernelWrapper();

    [GameStep(GamePhase.Logic, 29)]
    private void GoOnFishing(float deltaTime) => GetFishingKernelWrapper().Update(deltaTime);
}
