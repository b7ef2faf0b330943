/// <summary>Provides the bonuses of toys; there are none so far.</summary>
public sealed class ToySystem() : BaseSystem(SystemType_AttributeRelated.ToySystem)
{
    /// <summary>The current role changed, and with it the toy being carried.</summary>
    public void ToySkillChanged() => ReportAll();
}
