namespace GameUtil.Script;

/// <summary>Applies a code patch. The summary that vouches for a patch is not signed, so no runtime is installed by default.</summary>
public interface IPatchRuntime
{
    void Load(Stream patch);
}
