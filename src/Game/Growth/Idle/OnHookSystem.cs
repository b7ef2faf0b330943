/// <summary>The rewards that pile up while the player is away. Nothing accrues yet.</summary>
public sealed class OnHookSystem : SingletonObject<OnHookSystem>
{
    /// <summary>Gold per minute.</summary>
    public OperationData GetGetGoldSpeed() => OperationData.Zero;
}
