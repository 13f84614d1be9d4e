using Silk.NET.OpenGL;

namespace Pavik.Desktop;

/// <summary>Draws a frame's data with OpenGL; it knows nothing of the game.</summary>
internal sealed class FrameRenderer
{
    private readonly GL gl;
    private readonly BatchingStrategy batchingStrategy;
    private readonly StencilDepthState stencilDepthState;
    private readonly TextureStore textureStore;
    private readonly QuadStream quadStream;
    private readonly MultisampleTarget multisampleTarget;

    // Each effect has a shader program of its own: with a single one, software drivers would calculate all effects for every pixel.
    private readonly ShaderProgram?[] shaderPrograms = new ShaderProgram?[byte.MaxValue + 1];
    private int currentEffectId = -1;

    /// <param name="area">The usual size of the target: its buffers are made now and not in the first frame.</param>
    /// <param name="way">If this is null, the way that suits the driver is used.</param>
    public FrameRenderer(GL gl, LetterboxArea area, BatchingStrategy? way = null)
    {
        this.gl = gl;
        batchingStrategy = way ?? BatchingStrategy.Choose(gl);
        stencilDepthState = new StencilDepthState(gl);
        textureStore = new TextureStore(gl, batchingStrategy);
        quadStream = new QuadStream(gl);
        multisampleTarget = new MultisampleTarget(gl);
        if (batchingStrategy.UsesMultisampling)
            multisampleTarget.BeginDrawing(area);
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, gl.GenBuffer());
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.Enable(EnableCap.ScissorTest);
        UseEffect(BatchingStrategy.PlainEffectId);
    }

    /// <summary>Sends the frame's changes of textures to the graphics card. To be called for every frame, also for those that are not drawn.</summary>
    public void UploadTextures(FrameData frame) => textureStore.ApplyChanges(frame.TextureChanges);

    /// <summary>Fills the picture's area of the target and leaves the rest black.</summary>
    /// <param name="target">The framebuffer to draw into: 0 is the window; all others are for saved pictures, which get smooth edges on every machine.</param>
    public void Draw(FrameData frame, LetterboxArea area, uint target = 0)
    {
        // Only meshes need several samples a pixel for smooth edges; flat pictures are transparent at their edges.
        var isSmooth = (target != 0 || batchingStrategy.UsesMultisampling) && frame.Commands.Exists(static command => command.DepthMode != DepthMode.None);
        if (isSmooth)
            multisampleTarget.BeginDrawing(area);
        else
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);

        quadStream.Upload(frame);
        stencilDepthState.Reset();
        gl.Scissor(0, 0, (uint)area.TargetWidth, (uint)area.TargetHeight);
        Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit, Color.Black);

        var next = 0;
        for (var camera = 0; camera < frame.Cameras.Count; camera++)
        {
            BeginCamera(frame.Cameras[camera], frame.Time, area);
            for (; next < frame.Commands.Count && frame.Commands[next].CameraIndex == camera; next++)
                DrawQuads(frame, frame.Commands[next]);
        }

        if (isSmooth)
            multisampleTarget.CopyTo(target);
    }

    private void BeginCamera(in CameraView camera, float time, LetterboxArea area)
    {
        var (x, y, width, height) = area.GetPixelRect(camera.Viewport);
        gl.Viewport(x, y, (uint)width, (uint)height);
        gl.Scissor(x, y, (uint)width, (uint)height);
        var view = camera.ViewProjection;
        gl.BufferData<Vector4>(BufferTargetARB.UniformBuffer, [view.X, view.Y, view.Z, view.W, new Vector4(time)], BufferUsageARB.StreamDraw);
        stencilDepthState.Reset();
        var cleared = camera.ClearsColor ? ClearBufferMask.ColorBufferBit | ClearBufferMask.StencilBufferBit : 0;
        if (camera.ClearsDepth)
            cleared |= ClearBufferMask.DepthBufferBit;
        if (cleared != 0)
            Clear(cleared, camera.BackgroundColor);
    }

    private void Clear(ClearBufferMask what, Color color)
    {
        gl.ClearColor(color.R, color.G, color.B, 1);
        gl.Clear(what);
    }

    private void DrawQuads(FrameData frame, in DrawCommand command)
    {
        stencilDepthState.Apply(command);
        for (var slot = 0; slot < command.TextureCount; slot++)
            textureStore.Bind(slot, frame.TextureIds[command.FirstTextureIndex + slot]);

        var end = command.FirstQuadIndex + command.QuadCount;
        for (int quad = command.FirstQuadIndex, next; quad < end; quad = next)
        {
            next = batchingStrategy.GetDrawCallEnd(frame, quad, end);
            var kind = frame.Vertices[quad * QuadStream.VerticesPerQuad].Kind;
            UseEffect(batchingStrategy.GetProgramIndex(kind));
            shaderPrograms[currentEffectId]!.SelectTexture((int)(kind & byte.MaxValue));
            quadStream.Draw(quad, next - quad);
        }
    }

    private void UseEffect(int wanted)
    {
        if (currentEffectId == wanted)
            return;
        currentEffectId = wanted;
        (shaderPrograms[currentEffectId] ??= CreateShaderProgram(currentEffectId)).Use();
    }

    private ShaderProgram CreateShaderProgram(int number)
    {
        try
        {
            return new ShaderProgram(gl, number, batchingStrategy);
        }
        catch (StartupException failure) when (number != BatchingStrategy.PlainEffectId)
        {
            Log.Error($"The game draws without shader effect {number}. {failure.Message}");
            return shaderPrograms[BatchingStrategy.PlainEffectId] ??= new ShaderProgram(gl, BatchingStrategy.PlainEffectId, batchingStrategy);
        }
    }
}
