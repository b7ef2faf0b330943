/// <summary>The endless tower's milestone pass. So far it has no rewards to collect.</summary>
public sealed class PataPassSystem : SingletonObject<PataPassSystem>
{
    public bool HasRedpoint => false;
}
