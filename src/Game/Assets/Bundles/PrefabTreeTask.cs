using System.Collections;

namespace Game.Assets;

/// <summary>Reads the trees of the object templates. It goes on only while the <see cref="ResourceFacade"/> is updated.</summary>
public sealed class PrefabTreeTask : ITask
{
    private const string TreeFile = "prefabtree.bytes";

    public IEnumerator Execude()
    {
        var loading = ResourceFacade.GetInstance().LoadAsset<byte[]>(TreeFile, callback: null);
        while (!loading.isDone)
        {
            yield return null;
        }

        if (loading.Get<byte[]>() is { } file)
        {
            PrefabTreeManager.GetInstance().LoadTrees(PrefabTreeEntry.ReadAll(file));
        }
        else
        {
            Log.Error($"{TreeFile} is missing, so parts of object templates can only be used once an instance is there.");
        }
    }
}
