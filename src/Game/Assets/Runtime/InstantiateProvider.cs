/*
 * Ties each instance to one hold on its template. Instantiate takes the hold and starts Make,
 * which waits for the load, creates the node and records it in _instances. Both Release methods
 * return the hold through GiveUp. An operation stays in _templates until it is given up, and Make
 * relies on that to notice a cancellation.
 */
using System.Collections;

namespace Game.Assets;

/// <summary>Makes instances of object templates, each of which holds its template until it is given up.</summary>
public sealed class InstantiateProvider(ResourceFacadeImpl facade)
{
    private readonly Dictionary<InstantiateOperation, AssetOperation> _templates = [];
    private readonly Dictionary<Node, InstantiateOperation> _instances = [];
    private readonly LinkedList<IEnumerator> _iters = [];

    public void Update() => AssetUtils.UpdateCoroutine(_iters);

    public InstantiateOperation Instantiate(string path, UObjectCallback? callback, bool sync)
    {
        var operation = new InstantiateOperation(path);
        _templates.Add(operation, facade.GetAssetProvider(path).Provide<ObjectTemplate>(path, sync));
        var making = Make(operation, callback);
        if (sync)
        {
            // Provide has already finished a sync load, so this single step carries Make to its
            // end.
            making.MoveNext();
        }
        else
        {
            _iters.AddLast(making);
        }

        return operation;
    }

    public void Release(InstantiateOperation operation)
    {
        if (operation.isDestroyed)
        {
            return;
        }

        if (!_templates.ContainsKey(operation))
        {
            Log.Error("Release Unkonwn Object at path : " + operation.path);
        }
        else if (operation.gameObject is { } instance)
        {
            Release(instance);
        }
        else
        {
            // With the entry gone from _templates, Make leaves its wait at the next step and ends
            // without a callback.
            GiveUp(operation);
        }
    }

    /// <summary>Destroys a node, and gives up every instance within it, the innermost first.</summary>
    public void Release(Node node)
    {
        List<Node> nodes = [node];
        // The list grows while it is read, so parents precede their children. A with children B
        // and C, and D under B, gives A, B, C, D, and the next loop visits D, C, B, A.
        for (var i = 0; i < nodes.Count; i++)
        {
            nodes.AddRange(nodes[i].Children);
        }

        for (var i = nodes.Count - 1; i >= 0; i--)
        {
            if (_instances.Remove(nodes[i], out var operation))
            {
                nodes[i].Destroy();
                GiveUp(operation);
            }
        }

        node.Destroy();
    }

    private IEnumerator Make(InstantiateOperation operation, UObjectCallback? callback)
    {
        while (_templates.TryGetValue(operation, out var loading) && !loading.isDone)
        {
            yield return null;
        }

        if (operation.isDestroyed)
        {
            yield break;
        }

        Node? instance = null;
        Guard.Run(() => instance = _templates[operation].Get<ObjectTemplate>()?.Instantiate(), operation.path);
        if (instance == null)
        {
            AssetLogger.LogFormat("Can not find asset {0}", operation.path);
            GiveUp(operation);
            yield break;
        }

        // Registration comes before the callback, so that the callback may already release the
        // instance.
        _instances.Add(instance, operation);
        operation.Finish(instance);
        callback?.Invoke(instance);
    }

    private void GiveUp(InstantiateOperation operation)
    {
        operation.Destroy();
        // Remove succeeds once per operation, so the hold is returned only once.
        if (_templates.Remove(operation, out var template))
        {
            facade.Release(template);
        }
    }
}
