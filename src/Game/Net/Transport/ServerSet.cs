namespace Game.Net;

/// <summary>The deployments that a client can talk to; all but production share the test signing secret.</summary>
public enum ServerSet
{
    Production = 0,
    Test = 1,
    Lan = 2,
    SecondLan = 3,
}
