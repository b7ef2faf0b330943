/*
 * Checks that a template makes a new node at each call, with the template's name and the expected
 * type as its first component, while an unknown name gives null.
 */
namespace Engine.Tests;

public sealed class ObjectTemplateTests : HostedTest
{
    [Theory]
    [InlineData("stomp", typeof(ParticleEmitter))]
    [InlineData("hero-rumbo", typeof(Figure))]
    [InlineData("no-such-thing", null)]
    public void EffectsAndFiguresCanBeInstantiatedByName(string name, Type? expected)
    {
        var (first, second) = (ObjectTemplate.Find(name)?.Instantiate(), ObjectTemplate.Find(name)?.Instantiate());

        Assert.Equal((expected is null ? null : name, expected), (first?.Name, first?.Components[0].GetType()));
        // Two nulls would be equal, so only nodes that were made are compared.
        Assert.False(first is not null && first == second);
    }
}
