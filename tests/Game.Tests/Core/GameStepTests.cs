/*
 * Tests that GameSteps runs the marked methods of a phase in order and survives a failing one, and
 * that the game's own steps can be called.
 */
namespace Game.Tests;

public sealed class GameStepTests : StageTest
{
    [Fact]
    public void StepsRunInOrderAndAFailureIsLoggedOnceAndSkipped()
    {
        var steps = new GameSteps(typeof(Feature));
        // Makes the frame time 0.25, the value that Timed is handed and records.
        Host.Skip(TimeSpan.FromSeconds(0.25));

        steps.Run(GamePhase.Logic);
        // The second run repeats the healthy steps, but Fail must not add a second exception.
        steps.Run(GamePhase.Logic);

        Assert.Equal([1, 0.25f, 3, 1, 0.25f, 3], Feature.GetInstance().Ran);
        Assert.Contains("Feature.Fail", Assert.Single(Host.Exceptions).Text);
    }

    [Fact]
    public void EveryStepOfTheGameCanBeCalled()
    {
        var steps = Enum.GetValues<GamePhase>().SelectMany(GameSteps.GetInstance().Of);
        Assert.Empty(steps.Where(step => !step.IsWellFormed).Select(step => step.Name));
    }

    /// <summary>
    /// The steps are declared in reverse, so the order 1, 0.25, 3 has to come from the attribute's
    /// numbers. They mix static, instance and bool-returning methods.
    /// </summary>
    private sealed class Feature : SingletonObject<Feature>
    {
        public List<float> Ran { get; } = [];

        [GameStep(GamePhase.Logic, 10)]
        private static void Last() => GetInstance().Ran.Add(3);

        [GameStep(GamePhase.Logic, 2, 1)]
        private static void Fail() => throw new InvalidOperationException();

        [GameStep(GamePhase.Logic, 2, 2)]
        private void Timed(float deltaTime) => Ran.Add(deltaTime);

        [GameStep(GamePhase.Logic, 1)]
        private bool First()
        {
            Ran.Add(1);
            return true;
        }
    }
}
