/*
 * Puts sprites from one atlas on images once the atlas has loaded. Get queues a request, and only
 * the first in an empty queue starts a load; OnAtlasLoadComplete then serves the whole queue and
 * clears it. LoadAsync goes its own way, without the queue, and reports to the caller's handle.
 * Both ways end in Take, which stores the atlas and gives the load's handle back.
 */
using BundleSystem;
using Host;

namespace Qel;

public partial class Icon
{
    /// <summary>The atlas of one folder, and the images that wait for it.</summary>
    public class Sprites(string atlasPath, QelResources qelResources)
    {
        private readonly List<Param> paramList = [];
        private SpriteAtlas? atlas;
        private Action<QelAsync>? onLoaded;

        public void Get(int iconNumber, Image? image) => Get(iconNumber, "", image);
        public void Get(int iconNumber, string defaultName, Image? image) => Get(NumberTexts.Of(iconNumber), defaultName, image);
        public void Get(string iconName, Image? image) => Get(iconName, "", image);

        /// <summary>Shows an icon as soon as the atlas is there; until then the image is hidden.</summary>
        public void Get(string iconName, string defaultName, Image? image)
        {
            if (image != null) image.Enabled = false;
            var param = Param.Pop();
            (param.iconName, param.defaultName, param.image) = (iconName, defaultName, image);
            // Queued before Load, so that a load that completes at once still finds the request.
            paramList.Add(param);
            if (paramList.Count == 1) Load();
        }

        /// <summary>The image no longer waits for an icon of this atlas.</summary>
        public void Cancel(Image? image)
        {
            // Runs backwards because RemoveAt shifts the later entries, and one image may wait
            // more than once.
            for (int i = paramList.Count - 1; i >= 0; i--)
                if (paramList[i].image == image) paramList.RemoveAt(i);
        }

        /// <summary>Loads the atlas; the handle gets this entry, or ends as failed.</summary>
        public void LoadAsync(QelAsync? callerAsync)
        {
            var async = QelAsync.Pop();
            // The caller's handle travels as userData until OnPreloadComplete.
            async.Set(callerAsync, OnPreloadComplete);
            qelResources.LoadAssetAsync(atlasPath, async);
        }

        public void SetupSpriteFromAtlas(SpriteAtlas? atlas, string iconName, string defaultName, Image? image)
        {
            if (atlas is null) return;
            var sprite = atlas.GetSprite(iconName);
            // The error below names the icon first asked for, even when the default was tried too.
            if (sprite is null && defaultName.Length > 0) sprite = atlas.GetSprite(defaultName);
            if (sprite is null) QelDebug.LogError($"Qel.Icons Asset load failed : {atlas.Name} => icon name : {iconName}");
            else if (image == null) QelDebug.LogError($"Qel.Icons image is null : {atlas.Name} => icon name : {iconName}");
            else
            {
                image.Sprite = sprite;
                image.Enabled = true;
            }
        }

        private void Load()
        {
            var async = QelAsync.Pop();
            async.Set(onLoaded ??= OnAtlasLoadComplete);
            qelResources.LoadAssetAsync(atlasPath, async);
        }

        private void OnAtlasLoadComplete(QelAsync async)
        {
            if (async.obj is Asset { eTr: BundleSystem.eTransaction.none })
            {
                // A window that closed has unloaded it on the way. Whoever still waits gets it anew.
                async.PushSelf();
                paramList.RemoveAll(static param => param.image == null);
                if (paramList.Count > 0) Load();
                return;
            }
            bool found = Take(async);
            // An index loop, so a request added while sprites are being set is served in the same
            // pass.
            for (int i = 0; i < paramList.Count; i++)
            {
                var param = paramList[i];
                // A window may have gone while its icons came.
                if (found && param.image is not { Destroyed: true })
                    SetupSpriteFromAtlas(atlas, param.iconName, param.defaultName, param.image);
                param.PushSelf();
            }
            // Also cleared after a failed load: those images stay hidden, and the next Get tries
            // the load again.
            paramList.Clear();
        }

        private void OnPreloadComplete(QelAsync async)
        {
            // Read before Take, which gives the handle back.
            var waiting = async.userData as QelAsync;
            bool found = Take(async);
            waiting?.Complete(found ? this : null, found);
        }

        /// <summary>
        /// True means that the asset loaded; atlas is still null if it is no SpriteAtlas, and
        /// SetupSpriteFromAtlas then does nothing.
        /// </summary>
        private bool Take(QelAsync async)
        {
            var asset = async.obj as Asset;
            async.PushSelf();
            if (asset is not { IsLoaded: true })
            {
                QelDebug.LogError("Qel.Icon Asset load failed : " + atlasPath);
                atlas = null;
                return false;
            }
            atlas = asset.obj as SpriteAtlas;
            if (atlas is null) QelDebug.LogError("@@@ Qel.Icon Atlas is Null : " + atlasPath);
            return true;
        }

        private sealed class Param : QelDataPool<Param>
        {
            public string iconName = "", defaultName = "";
            public Image? image;

            /// <summary>
            /// Keeps the names and image of one request from reaching the next user of the pooled
            /// object.
            /// </summary>
            protected override void OnReset()
            {
                iconName = defaultName = "";
                image = null;
            }
        }
    }
}
