/*
 * Tests how StateMachine moves between states within one Update. Add registers a state whose
 * entry, update and exit are noted in Calls, so the expected lists give the exact order of
 * callbacks. Since the first state registered becomes the starting one, the order of the Add calls
 * matters. A machine can itself be a state of another, and a step that finds no end or no target
 * must finish with one error.
 */
namespace Game.Tests;

public sealed class StateMachineTests : StageTest
{
    private readonly StateMachine<int> _machine = new(0);

    [Fact]
    public void OneStepFollowsOpenTransitionsByPriorityAndUpdatesOnlyTheLastState()
    {
        var (first, second, third) = (Add(_machine, 1), Add(_machine, 2), Add(_machine, 3));
        first.AddTransition(2, () => true);
        // The transition added before it is already open, so this condition must not be evaluated
        // at all.
        first.AddTransition(3, () => throw new InvalidOperationException("asked out of turn"));
        second.AddTransition(3, () => true).EntryParameter = "gift";

        _machine.Update(0);

        Assert.Equal(["enter 1", "exit 1", "enter 2", "exit 2", "enter 3gift", "update 3"], Calls);
        Assert.Equal((second, third), (_machine.PreviousState, _machine.CurrentState));
    }

    [Fact]
    public void ANestedMachineResumesWhereItWasLeft()
    {
        var inner = new StateMachine<int>(1);
        _machine.RegisterState(inner);
        // With this set, a step that changes state is not followed by an update, so the expected
        // list holds only entries and exits.
        _machine.IgnoreTranslationUpdate = true;
        var (innerFirst, _) = (Add(inner, 10), Add(inner, 11));
        innerFirst.AddTransition(11, () => true);
        var (leave, back) = (new TriggerValue<bool>(false), new TriggerValue<bool>(false));
        Add(_machine, 2).AddTransition(1, () => back.Value).EntryParameter = "again";
        inner.AddTransition(2, () => leave.Value);
        // Enters the inner machine as state 1 and takes it from 10 to 11, the place it must return
        // to.
        _machine.Update(0);
        Calls.Clear();

        // With both triggers set, one Update goes out to state 2 and back. The inner machine
        // resumes at 11 instead of starting over at 10, and the entry parameter is handed on to
        // that inner state.
        leave.Value = back.Value = true;
        _machine.Update(0);

        Assert.Equal(["exit 11", "enter 2", "exit 2", "enter 11again"], Calls);
    }

    /// <summary>
    /// A state that leads to itself would change for ever and has to be cut off; 99 is not
    /// registered, so the jump fails.
    /// </summary>
    [Theory]
    [InlineData(1, "keeps changing state")]
    [InlineData(99, "跳转失败 当前状态[1]")]
    public void AStepAlwaysEnds(int target, string error)
    {
        // Updating a machine without states must log nothing, as only one error is allowed in
        // total.
        _machine.Update(0);
        Add(_machine, 1).AddTransition(target, () => true);
        _machine.Update(0);
        Assert.Contains(error, Assert.Single(Errors));
    }

    private State<int> Add(StateMachine<int> machine, int id)
    {
        var state = new State<int>(id)
        {
            OnEntry = (_, parameter) => Calls.Add($"enter {id}{parameter}"),
            OnUpdate = _ => Calls.Add($"update {id}"),
            OnExit = (_, _) => Calls.Add($"exit {id}"),
        };
        machine.RegisterState(state);
        return state;
    }
}
