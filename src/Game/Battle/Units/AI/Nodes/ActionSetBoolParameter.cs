/*
 * The write happens on entry, so DoAction only reports success; without a value setting the
 * parameter becomes false.
 */
using BehaviorTree;

namespace Game.Battle;

/// <summary>Writes the environment parameter that its settings name.</summary>
public sealed class ActionSetBoolParameter : ActionBase
{
    protected override void OnEnter() => btBase.UpdateParameter(
        Setting(BTParameterDefine.BoolParameterName)?.stringValue ?? "", Setting(BTParameterDefine.BoolParameterValue)?.boolValue ?? false);

    protected override ResultType DoAction() => ResultType.Success;
}
