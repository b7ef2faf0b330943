using System.Collections;

namespace Game.Assets;

/// <summary>Loads the shared shaders, once in each run of the game.</summary>
public sealed class CacheShaderTask() : BaseTask(Complete)
{
    private const float Complete = 10;

    static CacheShaderTask() => Stage.Resetting += () => completed = false;

    public static bool completed { get; private set; }

    protected override IEnumerator OnExecude()
    {
        if (completed)
        {
            yield break;
        }

        progress = 0;
        var loading = TaskHelper<List<Shader>>.Run(HotfixOperation.CacheShader);
        while (loading.MoveNext())
        {
            yield return null;
        }

        (progress, completed, isError) = (Complete, loading.Succeed, !loading.Succeed);
    }
}
