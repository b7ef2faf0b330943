namespace Game.Core;

/// <summary>What the product analytics report of their own accord.</summary>
[Flags]
public enum AutomaticEvents
{
    AppStart = 1,
    AppEnd = 2,
    AppInstall = 32,
}
