namespace Game.Battle;

/// <summary>Holds once the role is near enough to be run from.</summary>
public sealed class ConditionCiviliansIsInRange : ConditionBase
{
    protected override bool Condition() =>
        Battlefield.Role is { } role
        && GameServer.GetInstance().BTTableCache.TryGetFloatConfig("EarlyWarningScope", out var scope)
        && Vector2.Distance(role.go.Position, Owner.go.Position) <= scope;
}
